using System.Numerics;
using People.Anatomy;
using People.Gear;
using People.Paint;
using People.Shapes;

namespace People.Clothes;

/// <summary>
/// How cloth hangs on a body. There are two ways, of which everybody wears a mixture. Veins on bare arms and the ribs of pads lie there too: the
/// renderer lights the slopes of both.
/// </summary>
public static class Drape
{
    /// <summary>Half as large as a painted figure.</summary>
    public const int Size = AtlasLayout.Size / 2;

    /// <summary>So many in a team wear trousers that fold differently.</summary>
    public const int TrouserKinds = 5;

    /// <summary>How far a shirt's hem and the ends of its sleeves hang up and down, and how far the hem stands off the hips, in metres.</summary>
    private const float HemsWaves = .013f, SleevesWaves = .011f, HemsFlare = .008f;

    /// <summary>Slopes round the limb and up it, of the one way in red and green and of the other in blue and alpha; level is one half.</summary>
    /// <param name="isMirrored">Whether the shirt's left side hangs as its right one usually does.</param>
    public static byte[] Slopes(bool isMirrored)
    {
        var texels = Creases.Slopes(isMirrored);
        TrouserFolds.WriteHanging(texels, isMirrored);
        ArmMeasures.WriteSlopes(texels, Size);
        PadLoft.WriteSlopes(texels, Size);
        return texels;
    }

    /// <summary>The folds that a pose draws: in a shirt below raised arms, and in trousers. <see cref="RaisedCloth"/> tells their colours.</summary>
    /// <param name="kind">Whose trousers, from 0 to less than <see cref="TrouserKinds"/>.</param>
    public static byte[] DrawnSlopes(int kind)
    {
        byte[] texels = [.. RaisedCloth.Slopes()];
        TrouserFolds.WriteDrawn(texels, kind);
        return texels;
    }

    public static int TrouserKindOf(FigureLook look)
    {
        ArgumentNullException.ThrowIfNull(look);
        return (look.ShirtNumber ?? 0) % TrouserKinds;
    }

    /// <summary>How much somebody's clothes hang the second way, 0 to 1.</summary>
    public static float ShareOf(FigureLook look)
    {
        ArgumentNullException.ThrowIfNull(look);
        var share = Curve.Ease(.30f, .70f, (look.ShirtNumber ?? 0) * .37f % 1); // half of each would be no more than half as deep
        return look.Sex == Sex.Female ? .5f + .5f * share : share; // their muscles show less
    }

    /// <summary>Half of all wear their shirts the other way round, so that team-mates don't have the same long folds.</summary>
    public static bool IsMirrored(FigureLook look)
    {
        ArgumentNullException.ThrowIfNull(look);
        return look.ShirtNumber % 2 == 1;
    }

    /// <summary>Lays the clothes of a finished figure as cloth falls. Their normals stay: the texture holds its folds for every level of detail.</summary>
    internal static void Settle(IReadOnlyList<PartGrid> parts, FigureLook look)
    {
        var share = ShareOf(look);
        var underPads = look.Role is Role.Batsman or Role.Keeper;
        foreach (var part in parts)
        {
            if (HungCloth.All.TryGetValue(part.Region, out var cloth))
            {
                Shift(part, cloth, share, underPads, part.Region == AtlasLayout.Shirt && IsMirrored(look));
            }
            if (part.Region == AtlasLayout.Shirt)
            {
                HangEnd(part, static row => row - ShirtSections.Hem, look.ShirtNumber ?? 0, HemsWaves, HemsFlare);
            }
            else if (part.Region == AtlasLayout.Sleeve)
            {
                HangEnd(part, static row => ShirtLoft.SleeveEnd - row, look.ShirtNumber ?? 0, SleevesWaves, 0);
            }
        }
    }

    /// <summary>No hem is straight, and hardly two of a team hang alike.</summary>
    /// <param name="part">The body of a shirt or a sleeve.</param>
    /// <param name="fromEdge">How many rows each one lies from the edge; below 0 it is turned in.</param>
    /// <param name="number">Whose it is.</param>
    /// <param name="waves">How far it hangs up and down.</param>
    /// <param name="flare">How far it stands off.</param>
    private static void HangEnd(PartGrid part, Func<int, int> fromEdge, int number, float waves, float flare)
    {
        for (var point = 0; point < part.Points.Length; point++)
        {
            var share = Math.Clamp(1 - fromEdge(point / part.Columns) / 3f, 0, 1);
            var angle = MathF.Tau * (point % part.Columns) / (part.Columns - 1);
            var up = waves * (.55f * MathF.Sin(3 * angle + number) + .45f * MathF.Sin(5 * angle + 2.3f * number));
            var off = flare * (.5f + .5f * MathF.Sin(4 * angle + 1.7f * number));
            part.Points[point] += share * (up * Vector3.UnitY + off * Vector3.Normalize(part.Points[point] with { Y = 0 }));
        }
    }

    private static void Shift(PartGrid part, HungCloth cloth, float share, bool underPads, bool isMirrored)
    {
        var isSleeve = part.Region == AtlasLayout.Sleeve;
        var side = new Vector3(isMirrored || isSleeve && part.Points[0].X < 0 ? -1 : 1, 1, 1);
        for (var point = 0; point < part.Points.Length; point++)
        {
            var freedom = underPads ? Curve.Ease(.52f, .66f, part.Points[point].Y) : 1;
            var column = point % part.Columns;
            part.Points[point] += side * freedom * cloth.At(share, point / part.Columns, isMirrored ? ShirtLoft.Mirrored(column) : column);
        }
    }
}
