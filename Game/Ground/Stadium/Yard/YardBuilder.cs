namespace Game;

/// <summary>The strip between the rope and the first row: what the boards stand on, a path of concrete, and all that is put down there.</summary>
public static class YardBuilder
{
    private const int Pieces = 192;

    private const float PathFrom = 73.1f, PathTo = Lot.Front - .05f;

    private static readonly Vector3 steel = new(.62f, .64f, .67f), slot = new(.07f, .08f, .09f), concrete = new(.60f, .585f, .55f), worn = new(.47f, .46f, .29f);

    public static MeshBuilder Build(Func<Vector3, float>? sunlight)
    {
        var mesh = new MeshBuilder { Sunlight = sunlight };
        for (var piece = 0; piece < Pieces; piece++)
        {
            var (from, to) = (piece * MathF.Tau / Pieces, (piece + 1) * MathF.Tau / Pieces);
            // Slabs were laid in different years, and along them the grass is trodden down.
            mesh.Colour = concrete * (.86f + .20f * Noise.Random(piece, 0, 140));
            Ring(PathFrom, .05f, PathTo, .05f, Vector3.UnitY);
            mesh.Colour = Vector3.Lerp(worn, concrete, .5f * Noise.Random(piece / 3, 1, 140));
            Ring(PathFrom - .5f - .4f * Noise.Random(piece, 2, 140), .04f, PathFrom, .05f, Vector3.UnitY);

            void Ring(float near, float low, float far, float high, Vector3 facing) => mesh.Quad(
                Boundary.At(from, near, low), Boundary.At(to, near, low), Boundary.At(to, far, high), Boundary.At(from, far, high), facing);
        }
        AddBoards(mesh);
        YardThings.Add(mesh);
        return mesh;
    }

    /// <summary>What throws a shadow on the lawn.</summary>
    public static MeshBuilder Casting()
    {
        var mesh = new MeshBuilder();
        AddBoards(mesh);
        YardThings.Add(mesh);
        foreach (var degrees in Ringside.Helpers)
        {
            new YardSpot(mesh, degrees, Ringside.BeforeBoards).Box(default, 0, .35f, 0, .42f, .35f, .16f);
        }
        return mesh;
    }

    /// <summary>The boards hang between a rail and a cap of steel, a hand's breadth above the ground.</summary>
    private static void AddBoards(MeshBuilder mesh)
    {
        const float top = Boundary.Height;
        for (var piece = 0; piece < Boundary.Halves; piece++)
        {
            var (from, to) = (piece * MathF.Tau / Boundary.Halves, (piece + 1) * MathF.Tau / Boundary.Halves);
            var inwards = -Boundary.At((from + to) / 2, 1, 0);
            mesh.Colour = slot;
            Sheet(Boundary.Boards + .05f, 0, Boundary.Boards + .05f, Boundary.Foot, inwards);
            mesh.Colour = steel * .62f;
            Sheet(Boundary.Boards - .015f, Boundary.Foot - .035f, Boundary.Boards - .015f, Boundary.Foot + .02f, inwards);
            mesh.Colour = steel;
            Sheet(Boundary.Boards + .08f, top - .02f, Boundary.Boards + .08f, top + .035f, inwards);
            Sheet(Boundary.Boards + .08f, top + .035f, Boundary.Boards + .30f, top + .035f, Vector3.UnitY);
            mesh.Colour = steel * .45f;
            Sheet(Boundary.Boards + .30f, 0, Boundary.Boards + .30f, top + .035f, -inwards);

            void Sheet(float near, float low, float far, float high, Vector3 facing) => mesh.Quad(
                Boundary.At(from, near, low), Boundary.At(to, near, low), Boundary.At(to, far, high), Boundary.At(from, far, high), facing);
        }
    }
}
