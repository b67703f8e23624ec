console.log('starting')
