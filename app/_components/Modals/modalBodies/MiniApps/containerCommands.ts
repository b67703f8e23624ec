/** Commands by the phrase that explains them, for the image at this address. Members replace what stands in braces. */
export function containerCommands(image: string): [phrase: string, command: string][] {
  // The registry is what stands before the first slash: "registry/team/app" gives "registry". The
  // login command needs this part alone, while pull, commit and push take the whole image address.
  const [registry] = image.split('/')
  // The dialog shows the commands in this order and uses each phrase as React key, so a phrase
  // must not occur twice. Braces without a dollar sign are plain text and reach the reader as
  // written.
  return [
    ['configure_aws_label', 'aws configure'],
    ['docker_login_v_1', '$(aws ecr get-login --no-include-email --region us-east-1)'],
    [
      'docker_login_v_2',
      `aws --region us-east-1 ecr get-login-password | docker login --username AWS --password-stdin ${registry}`,
    ],
    ['pull_down_the_container', `docker pull ${image}:latest`],
    ['docker_images_label', 'docker images'],
    [
      'docker_running_an_image_label',
      'docker run -p 8081:80 -v {local_code_folder}:{folder_inside_container} -d -t {image_id}',
    ],
    ['docker_see_containers_label', 'docker ps'],
    ['docker_bash_label', 'docker exec -it {container_id} bash'],
    ['docker_copy_files_label', 'docker cp ~/{local_code_folder}/. {container_id}:/{folder_inside_container}/'],
    [
      'docker_commit_label',
      `docker commit --change='CMD /root/run_apache.sh' -c "EXPOSE 80"  {container_id} ${image}:latest`,
    ],
    ['docker_push_label', `docker push ${image}`],
    ['docker_stop_container', 'docker stop {container_id}'],
  ]
}
