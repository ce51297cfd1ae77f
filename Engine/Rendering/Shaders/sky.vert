layout(location = 0) in vec2 aPlace;
uniform mat4 uToWorld;
uniform vec3 uEye;
out vec3 direction;

void main()
{
    gl_Position = vec4(aPlace, .99999, 1);
    vec4 far = uToWorld * vec4(aPlace, 1, 1);
    direction = far.xyz / far.w - uEye;
}
