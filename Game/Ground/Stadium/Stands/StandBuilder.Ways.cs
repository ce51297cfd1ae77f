namespace Game;

/// <summary>Steps with handrails, and the ways out between the seats: openings that lead below the rows behind them.</summary>
public sealed partial class StandBuilder
{
    /// <summary>Metres, but for the row on which it opens.</summary>
    private const float ExitHalf = 1.1f, ExitHeight = 2.1f, Kerb = .14f, Parapet = .55f;

    /// <summary>Of lamps in a passage, of daylight at its end, and of a door that is shut.</summary>
    private static readonly Vector3[] ends = [new(.60f, .54f, .42f), new(.52f, .60f, .66f), new(.15f, .19f, .24f)];

    private static int RowsOver(Tier tier) => (int)MathF.Ceiling(ExitHeight / tier.Rise);

    /// <summary>The row on which it opens.</summary>
    private int ExitRow(int bay) => 3 + (int)(Noise.Random(bay, number, 90) * 4);

    /// <summary>Most second bays have one, on another side in the tier above.</summary>
    private bool HasExit(Tier tier, int bay) =>
        !shape.IsBank && tier.Rows > ExitRow(bay) + RowsOver(tier) + 1 && bay % 2 == (Array.IndexOf(shape.Tiers, tier) + number) % 2
        && Noise.Random(bay, number, 91) > .3f;

    private float ExitAt(int bay) => float.Lerp(Edge(bay) + Aisle, Edge(bay + 1), .3f + .4f * Noise.Random(bay, number, 92));

    /// <summary>Nobody sits where people come out, nor on what covers them.</summary>
    private bool IsInExit(Tier tier, int row, int bay, float along) =>
        HasExit(tier, bay) && row >= ExitRow(bay) - 1 && row < ExitRow(bay) + RowsOver(tier) && MathF.Abs(along - ExitAt(bay)) < ExitHalf + .5f;

    private void AddExit(MeshBuilder mesh, Tier tier, int bay)
    {
        var (middle, front, floor) = (ExitAt(bay), tier.Depth + ExitRow(bay) * tier.Run, tier.Height + ExitRow(bay) * tier.Rise - .1f);
        var (back, top, inwards) = (front + RowsOver(tier) * tier.Run, floor + ExitHeight, -lot.Away(middle));
        var aside = new Vector3(-inwards.Z, 0, inwards.X);
        // A passage leads down to where people buy their tea: it grows narrower, and light comes from its end.
        var (left, right, low, high) = (-ExitHalf * .42f, ExitHalf * .42f, floor + .32f, floor + ExitHeight * .72f);
        Pane(ends[(int)(Noise.Random(bay, number, 93) * ends.Length)], left, low, right, low, right, high, left, high);
        Pane(plan.Walls * .40f, -ExitHalf, floor - .3f, left, low, left, high, -ExitHalf, top);
        Pane(plan.Walls * .28f, right, low, ExitHalf, floor - .3f, ExitHalf, top, right, high);
        Pane(shade * .42f, left, high, right, high, ExitHalf, top, -ExitHalf, top);
        Pane(steps * .62f, -ExitHalf, floor - .3f, ExitHalf, floor - .3f, right, low, left, low);
        mesh.Colour = new Vector3(.10f, .46f, .28f);
        Upright(-.42f, .42f, front - .16f, top + .12f, top + .40f);
        mesh.Colour = plan.Walls * .72f;
        foreach (var side in new[] { -1, 1 })
        {
            Upright(side * ExitHalf - Kerb, side * ExitHalf + Kerb, front - .14f, floor - .3f, top + Parapet);
            mesh.Quad(
                At(side * (ExitHalf + Kerb), front, floor - .3f), At(side * (ExitHalf + Kerb), back, top - .3f),
                At(side * (ExitHalf + Kerb), back, top + Parapet), At(side * (ExitHalf + Kerb), front, top + Parapet), aside * side);
        }
        Upright(-ExitHalf, ExitHalf, front - .14f, top, top + Parapet);
        mesh.Quad(At(-ExitHalf, front, top), At(ExitHalf, front, top), At(ExitHalf, back, top), At(-ExitHalf, back, top), Vector3.UnitY);
        mesh.Colour = plan.Walls;

        void Pane(Vector3 colour, float x, float y, float toX, float toY, float overX, float overY, float lastX, float lastY)
        {
            mesh.Colour = colour;
            mesh.Quad(At(x, front, y), At(toX, front, toY), At(overX, front, overY), At(lastX, front, lastY), inwards);
        }

        void Upright(float left, float right, float depth, float low, float high) =>
            mesh.Quad(At(left, depth, low), At(right, depth, low), At(right, depth, high), At(left, depth, high), inwards);

        Vector3 At(float along, float depth, float height) => lot.At(middle + along, depth, height);
    }

    /// <summary>Up the middle of the steps, in pieces that let people through to their rows.</summary>
    private void AddHandrail(MeshBuilder mesh, Tier tier, float along)
    {
        const float high = .95f, thick = .03f;
        const int rows = 4;
        mesh.Colour = steel;
        for (var row = 1; row + rows <= tier.Rows; row += rows)
        {
            var (foot, end) = (At(row), At(row + rows - 1.5f));
            var up = new Vector3(0, high, 0);
            mesh.Bar(foot + up, end + up, thick, sides: 4, closed: false);
            mesh.Bar(foot, foot + up, thick, sides: 4, closed: false);
            mesh.Bar(end, end + up, thick, sides: 4, closed: false);
        }

        Vector3 At(float row) => lot.At(along, tier.Depth + row * tier.Run, tier.Height + row * tier.Rise);
    }
}
