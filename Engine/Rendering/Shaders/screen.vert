layout(location = 0) in vec2 aPlace;
out vec2 at;

void main()
{
    at = aPlace * .5 + .5;
    gl_Position = vec4(aPlace, 0, 1);
}
