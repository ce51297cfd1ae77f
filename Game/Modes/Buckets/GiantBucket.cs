namespace Game;

/// <summary>A bucket as high as a house, behind the rope where the batsman looks.</summary>
public sealed class GiantBucket : Component
{
    private const float Height = 7, Foot = 2.3f, Rim = 3.3f;
    private const int Sides = 28;

    private static readonly Vector3 place = new(-15, 0, -67);

    private static readonly Vector3 yellow = new(.90f, .94f, .12f), shade = new(.72f, .78f, .06f), red = new(.85f, .16f, .16f), dark = new(.16f, .18f, .22f);

    protected override void Ready()
    {
        Owner.Position = place;
        Owner.Add(new ModelView(new Model(Build), new Material { TakesShadows = true }) { ThrowsShadow = true });
    }

    private static MeshBuilder Build()
    {
        var mesh = new MeshBuilder { Colour = yellow };
        mesh.Bar(default, new Vector3(0, Height, 0), Foot, Rim, Sides);
        mesh.Colour = shade;
        mesh.Bar(default, new Vector3(0, .5f, 0), Foot + .06f, Foot + .12f, Sides);
        mesh.Colour = red;
        mesh.Bar(new Vector3(0, Height * .38f, 0), new Vector3(0, Height * .68f, 0), At(.38f) + .05f, At(.68f) + .05f, Sides);
        mesh.Colour = dark;
        mesh.Bar(new Vector3(0, Height - .45f, 0), new Vector3(0, Height + .05f, 0), Rim + .05f, Rim + .12f, Sides);
        return mesh;

        static float At(float part) => Foot + (Rim - Foot) * part;
    }
}
