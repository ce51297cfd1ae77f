using System.Reflection;

namespace Game;

/// <summary>The playing surface.</summary>
internal static class Turf
{
    private const int Sides = 72;

    /// <summary>Half the width and length of the square that the strips lie on, and of the pitch.</summary>
    private static readonly Vector3 square = new(15, 0, 15), pitch = new(1.53f, 0, 11.6f);

    // The fewer things a shader looks after, the sooner a picture stands: most of the ground is grass alone.
    private static readonly Shader grass = Shader(null), strips = Shader("STRIPS"), soil = Shader("PITCH");

    public static Material Material(Texture lie, Texture noise) => new()
    {
        TakesShadows = true,
        Texture = Assets.Read<Texture>("Ground/Textures/Outfield/Checked"),
        Values = { ["uTurn"] = new Vector4(1, 0, 0, 0) },
        Textures = { ["uNoise"] = noise, ["uLie"] = lie, ["uPitch"] = Assets.Read<Texture>("Ground/Textures/Pitch/Grassy")! },
    };

    public static void Lay(SceneObject place, Material material)
    {
        Show(soil, static _ => default, OnPitch);
        Show(strips, OnPitch, OnSquare);
        Show(grass, OnSquare, static side => OnCircle(side) * 78);

        void Show(Shader shader, Func<int, Vector3> inner, Func<int, Vector3> outer) =>
            place.Add(new ModelView(new Model(() => Ring(inner, outer)), material) { Shader = shader, Order = 20 });
    }

    private static MeshBuilder Ring(Func<int, Vector3> inner, Func<int, Vector3> outer)
    {
        var mesh = new MeshBuilder();
        for (var side = 0; side < Sides; side++)
        {
            mesh.Quad(inner(side), inner(side + 1), outer(side + 1), outer(side), Vector3.UnitY);
        }
        return mesh;
    }

    private static Vector3 OnCircle(int side)
    {
        var (sin, cos) = MathF.SinCos(side % Sides * MathF.Tau / Sides);
        return new Vector3(sin, 0, cos);
    }

    private static Vector3 OnSquare(int side) => OnBox(side) * square;

    private static Vector3 OnPitch(int side) => OnBox(side) * pitch;

    /// <summary>The same way from the middle as on the circle; every eighth part of the way round is a corner.</summary>
    private static Vector3 OnBox(int side)
    {
        var place = OnCircle(side);
        return place / MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Z));
    }

    private static Shader Shader(string? part) => new("model.vert", "turf.frag", Assembly.GetExecutingAssembly(), part);
}
