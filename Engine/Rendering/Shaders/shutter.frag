// What a picture shows of the time in which the shutter is open. MOVED tells how far people move in it, STILL what stays sharp and
// WAYS everything else; MOST finds the longest way in each tile and ROUND in those next to it, and OPEN draws everything out along
// its way.
out vec4 pixel;

// How far something moves over the picture, as a texel keeps it: short ways finely, and none longer than this.
const float Longest = .026;

vec4 wayTo(vec2 way)
{
    way *= min(1.0, Longest / max(length(way), .00001));
    return vec4(sign(way) * sqrt(abs(way) / Longest) * (127.0 / 255.0) + 128.0 / 255.0, 0, 1);
}

vec2 wayFrom(vec4 texel)
{
    vec2 way = (texel.rg * 255.0 - 128.0) / 127.0;
    return way * abs(way) * Longest;
}

#if defined(MOVED)
in vec4 seen;
in vec4 before;
in vec4 onGround;
in vec4 onHips;

vec2 lesser(vec2 one, vec2 other) { return dot(one, one) < dot(other, other) ? one : other; }

// Who runs stays sharp, whether or not the camera keeps up with him, and who stands as it turns away: only limbs that swing are drawn
// out. The third number tells how solid he is: one sees through a bat or an arm that swings fast, and through nobody who runs.
void main()
{
    vec2 here = seen.xy / seen.w;
    vec2 way = .5 * lesser(here - onHips.xy / onHips.w, lesser(here - before.xy / before.w, here - onGround.xy / onGround.w));
    pixel = wayTo(way);
    pixel.b = 1.0 - smoothstep(.5 * Longest, .9 * Longest, length(way));
}
#elif defined(STILL)
void main() { pixel = wayTo(vec2(0)); }
#else
in vec2 at;
uniform sampler2D uPicture;
uniform sampler2D uDepths;
uniform sampler2D uWays;    // of people and the ball, then of everything, then of tiles
uniform sampler2D uTiles;
uniform vec2 uNearness;     // turns a depth into metres
uniform mat4 uBack;         // from a place in the picture to where it was as the shutter opened

const int Tile = 20;        // texels of the ways

#ifdef WAYS
void main()
{
    pixel = texelFetch(uWays, ivec2(gl_FragCoord.xy), 0);
    float depth = textureLod(uDepths, at, 0.0).r;
    if (pixel.a > .5) return;
    vec4 before = uBack * vec4(vec3(at, depth) * 2.0 - 1.0, 1);
    pixel = wayTo(depth == 0.0 ? vec2(0) : .5 * (at - (before.xy / before.w * .5 + .5))); // what the interface hides lies at 0
}
#endif
#ifdef MOST
void main()
{
    vec2 most = vec2(0);
    ivec2 first = ivec2(gl_FragCoord.xy) * Tile;
    for (int i = 0; i < Tile * Tile; i++)
    {
        vec2 one = wayFrom(texelFetch(uWays, min(first + ivec2(i % Tile, i / Tile), textureSize(uWays, 0) - 1), 0));
        if (dot(one, one) > dot(most, most)) most = one;
    }
    pixel = wayTo(most);
}
#endif
#ifdef ROUND
void main()
{
    vec2 most = vec2(0);
    for (int i = 0; i < 9; i++)
    {
        vec2 one = wayFrom(texelFetch(uWays, clamp(ivec2(gl_FragCoord.xy) + ivec2(i % 3, i / 3) - 1, ivec2(0), textureSize(uWays, 0) - 1), 0));
        if (dot(one, one) > dot(most, most)) most = one;
    }
    pixel = wayTo(most);
}
#endif
#ifdef OPEN
const int Looks = 12;

float metres(vec2 place) { return uNearness.x / (textureLod(uDepths, place, 0.0).r * 2.0 - 1.0 + uNearness.y); }

// Half of its way in texels of the ways, which no place is without.
float reach(vec2 way) { return max(.5, length(way * vec2(textureSize(uWays, 0))) * .5); }

// How much of what moves one way is drawn out along another.
float along(vec2 one, vec2 other)
{
    vec2 size = vec2(textureSize(uWays, 0));
    one *= size;
    other *= size;
    float both = dot(one, other);
    return both * both / max(dot(one, one) * dot(other, other), .0001);
}

void main()
{
    vec4 own = texelFetch(uPicture, ivec2(gl_FragCoord.xy), 0);
    vec2 most = wayFrom(texelFetch(uTiles, ivec2(at * vec2(textureSize(uWays, 0))) / Tile, 0));
    float longest = reach(most);
    pixel = own;
    if (longest < .8 || own.a < .6) return;
    vec4 ownTexel = textureLod(uWays, at, 0.0);
    vec2 ownWay = wayFrom(ownTexel);
    float here = metres(at), ownReach = reach(ownWay), shows = 1.0 - ownTexel.b;
    float weights = float(Looks) / (2.0 * ownReach), turn = fract(52.9829 * fract(dot(gl_FragCoord.xy, vec2(.06711, .00584))));
    vec4 sum = vec4(own.rgb * own.rgb, own.a) * weights;
    // Every other look follows the place's own way: the lawn beside a leg that swings moves as all lawn does, and not with the leg.
    bool movesItself = ownReach > 1.0 + turn;
    for (int i = 0; i < Looks; i++)
    {
        vec2 way = movesItself && (i & 1) == 1 ? ownWay : most;
        float share = (float(i) + turn) / float(Looks) * 2.0 - 1.0, off = abs(share) * reach(way);
        vec2 place = at + way * (share * .5), otherWay = wayFrom(textureLod(uWays, place, 0.0));
        float there = metres(place), reaches = reach(otherWay), edge = .2 + .01 * here;
        float crosses = along(otherWay, way), leaves = along(ownWay, way);
        // What is nearer moves over this place, and what is farther shows as this place moves away.
        float weight = clamp(1.0 - (there - here) / edge, 0.0, 1.0) * clamp(1.0 - off / reaches, 0.0, 1.0) * crosses
            + clamp(1.0 - (here - there) / edge, 0.0, 1.0) * clamp(1.0 - off / ownReach, 0.0, 1.0) * mix(shows, 1.0, step(there, here + edge)) * leaves
            + 2.0 * step(off, min(reaches, ownReach)) * max(crosses, leaves);
        vec4 texel = textureLod(uPicture, place, 0.0);
        sum += vec4(texel.rgb * texel.rgb, texel.a) * weight * step(.6, texel.a);
        weights += weight * step(.6, texel.a);
    }
    pixel = vec4(sqrt(sum.rgb / weights), sum.a / weights);
}
#endif
#endif
