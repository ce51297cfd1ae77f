layout(location = 0) in vec3 aPlace;
layout(location = 1) in vec3 aNormal;
layout(location = 2) in vec2 aSkin;
layout(location = 3) in vec4 aBones;
layout(location = 4) in vec4 aWeights;
uniform mat4 uView;
uniform vec4 uBones[114];
out vec3 place;
out vec3 normal;
out vec2 skin;
out vec3 rest;

vec4 row(ivec4 bones, int number)
{
    return uBones[bones.x + number] * aWeights.x + uBones[bones.y + number] * aWeights.y
        + uBones[bones.z + number] * aWeights.z + uBones[bones.w + number] * aWeights.w;
}

void main()
{
    ivec4 bones = ivec4(aBones) * 3;
    vec4 x = row(bones, 0), y = row(bones, 1), z = row(bones, 2);
    vec4 p = vec4(aPlace, 1);
    place = vec3(dot(x, p), dot(y, p), dot(z, p));
    normal = vec3(dot(x.xyz, aNormal), dot(y.xyz, aNormal), dot(z.xyz, aNormal));
    skin = aSkin;
    rest = aPlace;
    gl_Position = uView * vec4(place, 1);
}
