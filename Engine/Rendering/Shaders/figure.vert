layout(location = 0) in vec3 aPlace;
layout(location = 1) in vec3 aNormal;
layout(location = 2) in vec2 aSkin;
layout(location = 3) in vec4 aBones;
layout(location = 4) in vec4 aWeights;
uniform mat4 uView;
uniform float uSize;
uniform vec4 uBones[76]; // for each bone its turn, then half its way times its turn
out vec3 place;
out vec3 normal;
out vec2 skin;
out vec3 rest;

vec3 turned(vec4 turn, vec3 v) { return v + 2.0 * cross(turn.xyz, cross(turn.xyz, v) + turn.w * v); }

// Bones share a point by turning it round their joint, not by a straight line between two places: limbs keep their
// thickness in deep bends.
void main()
{
    ivec4 bones = ivec4(aBones) * 2;
    vec4 first = uBones[bones.x], second = uBones[bones.y], third = uBones[bones.z], fourth = uBones[bones.w];
    // A turn and its negative are the same; shares must go the short way.
    vec4 shares = aWeights;
    if (dot(first, second) < 0.0) shares.y = -shares.y;
    if (dot(first, third) < 0.0) shares.z = -shares.z;
    if (dot(first, fourth) < 0.0) shares.w = -shares.w;
    vec4 turn = first * shares.x + second * shares.y + third * shares.z + fourth * shares.w;
    vec4 way = uBones[bones.x + 1] * shares.x + uBones[bones.y + 1] * shares.y
        + uBones[bones.z + 1] * shares.z + uBones[bones.w + 1] * shares.w;
    float size = 1.0 / length(turn);
    turn *= size;
    way *= size;

    // The body is modelled with its left at +x, where the world has the right.
    place = turned(turn, vec3(-aPlace.x, aPlace.yz) * uSize)
        + 2.0 * (turn.w * way.xyz - way.w * turn.xyz + cross(turn.xyz, way.xyz));
    normal = turned(turn, vec3(-aNormal.x, aNormal.yz));
    skin = aSkin;
    rest = aPlace;
    gl_Position = uView * vec4(place, 1);
}
