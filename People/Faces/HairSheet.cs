using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>
/// Locks drawn hair by hair, for heads of every colour: in red how bright a hair is, in green how far up it its shine lies, and
/// in place of opacity how much of a texel hairs cover.
/// </summary>
public static class HairSheet
{
    public const int Size = 512;

    /// <summary>The layout is that of larger textures.</summary>
    private const int Step = AtlasLayout.Size / Size;

    private const int KindsOfLocks = 6, KindsOfTufts = 4;

    private static readonly AtlasRegion[] locks = [.. Enumerable.Range(0, KindsOfLocks).Select(number => new AtlasRegion(128 * number, 0, 128, 1024))];

    private static readonly AtlasRegion[] tufts =
        [.. Enumerable.Range(0, KindsOfTufts).Select(number => new AtlasRegion(128 * (KindsOfLocks + number / 2), 512 * (number % 2), 128, 512))];

    internal static AtlasRegion Lock(int kind) => locks[kind % KindsOfLocks];

    /// <summary>Short hairs, which end one by one.</summary>
    internal static AtlasRegion Tuft(int kind) => tufts[kind % KindsOfTufts];

    internal static bool IsTuft(AtlasRegion region) => tufts.Contains(region);

    public static byte[] Paint()
    {
        var texels = new Vector3[Size * Size];
        Array.Fill(texels, new Vector3(.6f, .5f, 0)); // what lies beside a hair comes into its edge
        for (var number = 0; number < locks.Length; number++)
        {
            Draw(texels, locks[number], 150, 400 * number, shortest: .70f, latest: .20f);
        }
        for (var number = 0; number < tufts.Length; number++)
        {
            Draw(texels, tufts[number], 30, 400 * (number + locks.Length), shortest: .35f, latest: .40f);
        }
        var painted = new byte[Size * Size * 4];
        for (var texel = 0; texel < texels.Length; texel++)
        {
            var (bright, shine, cover) = (texels[texel].X, texels[texel].Y, texels[texel].Z);
            (painted[texel * 4], painted[texel * 4 + 1], painted[texel * 4 + 3]) = (Byte(bright), Byte(shine), Byte(cover));
        }
        return painted;
    }

    private static void Draw(Vector3[] texels, AtlasRegion region, int hairs, int first, float shortest, float latest)
    {
        for (var hair = 0; hair < hairs; hair++)
        {
            Draw(texels, region, (float)hair / hairs, first + hair, shortest, latest);
        }
    }

    /// <summary>Hairs drawn first lie deep in the lock, in the shade of the others; all are darker at their roots.</summary>
    private static void Draw(Vector3[] texels, AtlasRegion region, float above, int number, float shortest, float latest)
    {
        float Chance(int seed) => HairStrip.Chance(number, seed);
        float root = Chance(1) * .86f, strand = MathF.Round(Chance(1) * 3.4f) / 3.4f; // hairs hang together in strands
        float OfStrand(int seed) => HairStrip.Chance(number / 400 * 9 + (int)MathF.Round(3.4f * strand), seed);
        float begin = .004f + latest * Chance(2) * Chance(2), end = Curve.Mix(1, shortest, .67f * MathF.Abs(Chance(3)) + .33f * MathF.Abs(root));
        float bright = Curve.Mix(.52f, .76f, above) + .10f * Chance(4) + .10f * OfStrand(8) + .07f * HairStrip.Chance(number / 400, 9),
            shine = .5f + .2f * Chance(5) + .3f * OfStrand(10);
        int height = region.Height / Step, width = region.Width / Step, left = region.X / Step, upper = region.Y / Step;
        const int border = AtlasRegion.Border / Step;
        for (var row = border; row < height - border; row++)
        {
            float down = (row - border + .5f) / (height - 2 * border), along = (down - begin) / (end - begin);
            if (along is < 0 or > 1)
            {
                continue;
            }
            var gathered = (.35f) * along * along;
            var across = Curve.Mix(root, strand * .75f, gathered) + .07f * along * MathF.Sin(5 * along + 3 * Chance(6)) + .10f * Chance(7) * along * along;
            float middle = left + width * .5f + across * (width * .5f - border), half = Curve.Mix(.75f, .28f, along * along);
            var cover = Curve.Ease(0, .05f, along) * Curve.Ease(1, .75f, along);
            for (var x = Math.Max((int)(middle - half - 1), left); x <= Math.Min((int)(middle + half + 1), left + width - 1); x++)
            {
                var share = cover * Math.Clamp(half + .5f - MathF.Abs(x + .5f - middle), 0, 1);
                ref var texel = ref texels[(upper + row) * Size + x];
                var whole = share + texel.Z * (1 - share);
                if (share > 0)
                {
                    texel =
                        new Vector3(
                            Vector2.Lerp(new(texel.X, texel.Y), new(bright * Curve.Mix(.78f, 1.08f, Curve.Ease(0, .45f, down)), shine), share / whole), whole);
                }
            }
        }
    }

    private static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + .5f);
}
