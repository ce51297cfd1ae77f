using System.Reflection;

namespace Game;

/// <summary>The playing surface.</summary>
internal static class Turf
{
    private const float Edge = 78;
    private const int Sides = 72;

    private static readonly Shader shader = new("model.vert", "turf.frag", Assembly.GetExecutingAssembly());

    public static Material Material(Texture lie, Texture noise) => new()
    {
        Shader = shader,
        TakesShadows = true,
        Texture = Assets.Read<Texture>("Ground/Textures/Outfield/Checked"),
        Values = { ["uTurn"] = new Vector4(1, 0, 0, 0) },
        Textures = { ["uNoise"] = noise, ["uLie"] = lie, ["uPitch"] = Assets.Read<Texture>("Ground/Textures/Pitch/Grassy")! },
    };

    public static Model Model() => new(Build);

    private static MeshBuilder Build()
    {
        var mesh = new MeshBuilder();
        for (var side = 0; side < Sides; side++)
        {
            var (from, to) = (Corner(side), Corner(side + 1));
            mesh.Quad(default, default, to, from, Vector3.UnitY);
        }
        return mesh;

        static Vector3 Corner(int side)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
            return new Vector3(sin * Edge, 0, cos * Edge);
        }
    }
}
