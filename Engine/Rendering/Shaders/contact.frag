// How much of the sky a place sees past what is close to it: less where a foot meets the grass, an arm a body, one man another.
// FIND looks round each place on a turned spiral, and SPREAD evens out the turns without going over edges.
in vec2 at;
uniform sampler2D uDepths;
uniform sampler2D uFound;
uniform vec2 uNearness;     // turns a depth into metres
uniform vec2 uReach;        // how much of the picture's width and height half a metre fills from a metre away
out vec4 pixel;

const float Reach = .5;
const int Looks = 14;

float metres(vec2 place) { return uNearness.x / (textureLod(uDepths, place, 0.0).r * 2.0 - 1.0 + uNearness.y); }

#ifdef FIND
vec3 seen(vec2 place) { return vec3((place - .5) * Reach / uReach, 1) * metres(place); }

// Which way the surface looks: of two neighbours the one that lies on it.
vec3 slope(vec3 here, vec2 way)
{
    vec3 on = seen(at + way) - here, back = here - seen(at - way);
    return abs(on.z) < abs(back.z) ? on : back;
}

void main()
{
    vec3 here = seen(at);
    vec2 wide = uReach / here.z, texel = 1.0 / vec2(textureSize(uFound, 0));
    pixel = vec4(1);
    if (here.z > 400.0 || wide.y < texel.y * 1.5) return;
    vec3 normal = normalize(cross(slope(here, vec2(0, texel.y)), slope(here, vec2(texel.x, 0))));
    ivec2 tile = ivec2(gl_FragCoord.xy) & 3;
    float turn = float((tile.x * 4 + tile.y * 7 + (tile.x ^ tile.y) * 2) & 15) * (6.2832 / 16.0), hidden = 0.0;
    wide = min(wide, vec2(uReach.x / uReach.y, 1) * .16);
    for (int i = 0; i < Looks; i++)
    {
        float out_ = (float(i) + .5) / float(Looks), angle = turn + float(i) * 2.39996;
        vec3 way = seen(at + vec2(cos(angle), sin(angle)) * wide * out_) - here;
        float far = dot(way, way);
        hidden += max(0.0, dot(way, normal) - .012 - .0006 * here.z) * max(0.0, 1.0 - far / (Reach * Reach)) / (far + .015);
    }
    pixel = vec4(exp(-1.3 * hidden / float(Looks)));
}
#else
void main()
{
    vec2 texel = 1.0 / vec2(textureSize(uFound, 0));
    float here = metres(at), sum = 0.0, weights = 0.0;
    for (int i = 0; i < 16; i++)
    {
        vec2 place = at + (vec2(i & 3, i >> 2) - 1.5) * texel;
        float weight = max(.0001, 1.0 - abs(metres(place) - here) / (.12 + .004 * here));
        sum += textureLod(uFound, place, 0.0).r * weight;
        weights += weight;
    }
    pixel = vec4(sum / weights);
}
#endif
