layout(location = 0) in vec2 aPlace;
uniform mat4 uToWorld;
uniform vec3 uEye;
uniform float uLowest;  // the ground hides what is lower
out vec3 direction;

void main()
{
    vec2 at = vec2(aPlace.x, max(aPlace.y, uLowest));
    gl_Position = vec4(at, .99999, 1);
    vec4 far = uToWorld * vec4(at, 1, 1);
    direction = far.xyz / far.w - uEye;
}
