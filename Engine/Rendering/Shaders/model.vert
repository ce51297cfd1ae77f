layout(location = 0) in vec3 aPlace;
layout(location = 1) in vec3 aNormal;
layout(location = 2) in vec4 aColour;
layout(location = 3) in vec2 aSkin;
uniform mat4 uView;
uniform mat4 uPlacing;
out vec3 place;
out vec3 normal;
out vec4 colour;
out vec2 skin;

void main()
{
    vec4 world = uPlacing * vec4(aPlace, 1);
    place = world.xyz;
    normal = mat3(uPlacing) * aNormal;
    colour = vec4(aColour.rgb * aColour.rgb, aColour.a);
    skin = aSkin;
    gl_Position = uView * world;
}
