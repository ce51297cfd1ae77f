// The small pictures beside the sharp one, which HALVE brings to the window's size where it is twice as large. GATHER shrinks and blurs what is out of focus, without what is in focus, and
// SPREAD makes discs of it, each as large as its distance asks for. GLOW shrinks lights to an eighth, and WIDEN spreads them along rows or columns.
in vec2 at;
uniform sampler2D uPicture;
uniform vec2 uSize;     // how many texels of it are in use
uniform vec2 uWay;      // how many of them the disc of the farthest thing would reach over and the largest one does, or the way in which lights spread
out vec4 pixel;

void main()
{
#ifdef HALVE
    // Hardly anything of whom is in focus: he would glow into what is blurred beside him.
    vec4 sum = vec4(0);
    float weights = 0.0;
    for (int i = 0; i < 4; i++)
    {
        vec4 texel = textureLod(uPicture, at + (vec2(i & 1, i >> 1) - .5) / uSize, 0.0);
        float weight = 1.001 - texel.a;
        sum += vec4(texel.rgb * weight, texel.a * .25);
        weights += weight;
    }
    pixel = vec4(sum.rgb / weights, sum.a);
#endif
#ifdef GATHER
    // Eight texels, no two of them in a row or column, count the less the farther out they are: so neither thin lines get lost
    // between them nor do letters show twice.
    const ivec2 ways[4] = ivec2[4](ivec2(0, 0), ivec2(1, -2), ivec2(2, 2), ivec2(3, -4));
    ivec2 last = ivec2(uSize) - 1, here = ivec2(at * uSize);
    vec4 sum = vec4(0);
    for (int i = 0; i < 8; i++)
    {
        ivec2 way = i < 4 ? ways[i] : -1 - ways[i - 4];
        vec4 texel = texelFetch(uPicture, clamp(here + way, ivec2(0), last), 0);
        sum += vec4(texel.rgb * texel.rgb, 1) * (texel.a < .6 ? 0.0 : (1.0 - texel.a) * (3.5 - float(i & 3)));
    }
    pixel = vec4(sqrt(sum.rgb / max(sum.a, .0001)), min(1.0, sum.a * (2.86 / 16.0)));
#endif
#ifdef SPREAD
    // Each texel reaches as far as the disc that it becomes, and is the fainter the larger that is. Discs fade towards their rim:
    // even ones would show letters twice.
    ivec2 last = ivec2(uSize) - 1, here = ivec2(gl_FragCoord.xy);
    vec4 sum = vec4(0);
    int reach = int(uWay.y) + 1, side = 2 * reach + 1;
    for (int i = 0; i < side * side; i++)
    {
        ivec2 way = ivec2(i % side, i / side) - reach;
        vec4 texel = texelFetch(uPicture, clamp(here + way, ivec2(0), last), 0);
        float radius = 1.0 + min(uWay.x * texel.a, uWay.y), area = radius * radius;
        float within = max(0.0, 1.0 - float(way.x * way.x + way.y * way.y) / area);
        float share = within * within * step(.01, texel.a) / area;
        sum += vec4(texel.rgb * texel.rgb, 1) * (share + .00001 * texel.a);
    }
    pixel = vec4(sqrt(sum.rgb / max(sum.a, .0000001)), 1);
#endif
#ifdef GLOW
    ivec2 first = ivec2(gl_FragCoord.xy) * 8;
    vec3 sum = vec3(0);
    for (int i = 0; i < 32; i++)
    {
        vec4 texel = texelFetch(uPicture, first + ivec2((i & 3) * 2 + (i >> 2 & 1), i >> 2), 0);
        // White clothes are as bright as lamps, but nothing of the play is as little out of focus as lights at least are.
        float bright = max(0.0, max(texel.r, max(texel.g, texel.b)) - .84) * step(texel.a, .994);
        sum += texel.rgb * texel.rgb * bright * bright;
    }
    pixel = vec4(sqrt(sum * (39.0 / 32.0)), 1);
#endif
#ifdef WIDEN
    // A bright middle in a wide faint ring.
    ivec2 last = ivec2(uSize) - 1, here = ivec2(gl_FragCoord.xy);
    vec4 sum = vec4(0);
    for (int i = -12; i <= 12; i++)
    {
        vec3 texel = texelFetch(uPicture, clamp(here + ivec2(uWay) * i, ivec2(0), last), 0).rgb;
        float share = exp(-float(i * i) * .22) + .09 * exp(-float(i * i) * .022);
        sum += vec4(texel * texel, 1) * share;
    }
    pixel = vec4(sqrt(sum.rgb / sum.a), 1);
#endif
}
