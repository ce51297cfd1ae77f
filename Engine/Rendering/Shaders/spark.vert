layout(location = 0) in vec3 aPlace;
layout(location = 1) in vec4 aColour;
layout(location = 2) in vec2 aSkin;
uniform mat4 uView;
out vec4 colour;
out vec2 skin;

void main()
{
    colour = aColour;
    skin = aSkin;
    gl_Position = uView * vec4(aPlace, 1);
}
