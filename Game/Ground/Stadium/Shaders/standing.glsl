// Grass that stands and soil with height, for turf.frag.
uniform sampler2D uRow;     // blades of one row from the side: see BladePaint.Row

const float Tall = .028;        // metres, the highest blades
const float Apart = .019;       // and from row to row
const float Deep = 2.0;         // rows of a tuft
const int MostRows = 12;
const float RowWidth = .526;    // metres of a row that its picture shows
const float RowTexels = 512.0;

// By how much light from the side draws crumbs, and what is painted on the soil, out of it.
const float CrumbShine = .55, MarkShine = 1.6;

#ifdef PITCH
// Metres to the edge of the pitch, less than 0 on it.
float offPitch(vec2 p) { return max(abs(p.x) - 1.57, abs(p.y) - 11.67); }
#endif

// How high grass may stand here, as a share: none on the pitch, and short for a hand's breadth beside it, some tufts more than others.
float height(vec2 p)
{
#ifdef PITCH
    vec2 tufts = p * 130.0;
    tufts = sin(tufts + 2.0 * sin(tufts.yx * .4));
    return clamp(.12 + (offPitch(p) + .025 * tufts.x * tufts.y) * 9.0, 0.0, 1.0);
#else
    return 1.0;
#endif
}

// Rows of blades run along the pitch and across it. A look goes through some of them before it meets the ground, and ends where
// they hide the rest: p moves there. Gives a factor on the lawn's colour, and how much of the ground they hide.
// texel: metres that a pixel shows
vec4 stand(inout vec2 p, vec2 towards, float flat_, float texel)
{
    float deep = Tall * flat_, way = 0.0, lawn = 1.0, size = log2(texel * RowTexels / RowWidth);
    vec2 from = p - towards * deep, speed = max(abs(towards), .001), step_ = Apart / speed, share = fract(from / Apart);
    vec2 next = mix(1.0 - share, share, lessThan(towards, vec2(0))) * step_;
    vec4 seen = vec4(0);
    for (int i = 0; i < MostRows; i++)
    {
        bool isAlong = next.x < next.y;
        float at = min(next.x, next.y), fast = max(isAlong ? speed.x : speed.y, .3);
        if (at > deep || seen.a > .97) break;
        vec2 q = from + towards * at;
        // Blades stand in tufts, which are a few rows deep.
        float row = round((isAlong ? q.x : q.y) / Apart), tuft = floor(row / Deep);
        float chance = fract(sin(tuft * 12.99 + (isAlong ? 6.5 : 0.0)) * 437.58);
        at += (fract(row * .618) - .5) * .8 * Apart / fast;
        q = from + towards * at;
        lawn = height(q);
        float high = (1.0 - at / deep) / (lawn + .001);
        vec4 blades = textureLod(uRow, vec2((isAlong ? q.y : q.x) / RowWidth + chance * 7.0 + (row - tuft * Deep) * .006, high), size - log2(fast));
        blades.rgb += vec3(.26, .24, .20) * blades.a * (1.0 - lawn); // light reaches the feet of short ones
        blades *= (1.0 - seen.a) * step(high, .99) * step(0.0, high);
        seen += blades;
        way += blades.a * at;
        next += isAlong ? vec2(step_.x, 0) : vec2(0, step_.y);
    }
    p += towards * (way - deep * seen.a);
    vec3 colour = seen.rgb * vec3(1.75, 1.62, 2.10) + (1.0 - seen.a) * mix(1.0, .5, lawn); // between them it is dark
    return vec4(max(vec3(.15), colour * 1.5 - .5), seen.a);
}

// The pitch without its height.
vec3 pitchPaint(vec2 p, float texel) { return textureLod(uPitch, p * vec2(1.0 / 3.2, 1.0 / 24.0) + .5, max(0.0, log2(texel * 190.0))).rgb; }

// Light from the side shows clods, crumbs, cracks and the marks of boots: what is higher than its neighbour towards the light
// shines. Crumbs also lie over the edges of all that is painted.
vec3 soilAt(vec2 p, float texel)
{
    vec2 light = uSun.xz / max(uSun.y, .35), moved = p;
    float shine = 1.0;
    for (float size = 1.3; size < 4.0; size *= 2.7)
    {
        float level = max(0.0, log2(texel * size * 720.0)), next = exp2(level) / (size * 512.0);
        float here = textureLod(uGrass, p * size, level).a, there = textureLod(uGrass, (p + light * next) * size, level).a;
        shine += (here - there) * CrumbShine + (here - .5) * .22;
        moved += (vec2(here, there) - .5) * vec2(.03, .07) / size;
    }
    vec2 way = light * max(.005, texel);
    vec3 soil = pitchPaint(moved, texel), high = pitchPaint(moved - way, texel), low = pitchPaint(moved + way, texel);
    float broken = 1.0 + 6.0 * clamp(.5 - soil.g, 0.0, .3); // by spikes, where it is dark
    return soil * soil * clamp(1.0 + (shine - 1.0) * broken + dot(high - low, vec3(MarkShine)), .4, 1.6);
}
