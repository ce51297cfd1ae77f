namespace Game;

/// <summary>A spot beside the field from which things are built: x to the right for who looks at them from the field, z away from it.</summary>
internal readonly struct YardSpot(MeshBuilder mesh, float degrees, float radius)
{
    private readonly Vector3 away = new(MathF.Sin(float.DegreesToRadians(degrees)), 0, MathF.Cos(float.DegreesToRadians(degrees)));

    public Vector3 At(float x, float y, float z) => away * (radius + z) + new Vector3(away.Z, 0, -away.X) * x + new Vector3(0, y, 0);

    /// <summary>A box by its middle and half its sides; nobody sees it from below.</summary>
    public void Box(Vector3 colour, float x, float y, float z, float halfX, float halfY, float halfZ)
    {
        mesh.Colour = colour;
        var (left, right, low, high, near, far) = (x - halfX, x + halfX, y - halfY, y + halfY, z - halfZ, z + halfZ);
        mesh.Quad(At(left, low, near), At(right, low, near), At(right, high, near), At(left, high, near), -away);
        mesh.Quad(At(left, high, near), At(right, high, near), At(right, high, far), At(left, high, far), Vector3.UnitY);
        mesh.Colour = colour * .8f;
        foreach (var (side, facing) in new[] { (left, -1), (right, 1) })
        {
            mesh.Quad(At(side, low, near), At(side, low, far), At(side, high, far), At(side, high, near), new Vector3(away.Z, 0, -away.X) * facing);
        }
    }

    /// <summary>A sheet that goes along the boards, from one depth and height to another.</summary>
    public void Strip(Vector3 colour, float half, float near, float low, float far, float high)
    {
        mesh.Colour = colour;
        mesh.Quad(At(-half, low, near), At(half, low, near), At(half, high, far), At(-half, high, far), Vector3.UnitY - away * (high - low) * 4);
    }

    /// <summary>Eight panels of cloth that hang from a point.</summary>
    public void Cone(Vector3 colour, float radius, float low, float high)
    {
        for (var panel = 0; panel < 8; panel++)
        {
            var (sin, cos) = MathF.SinCos(panel * MathF.Tau / 8);
            var (nextSin, nextCos) = MathF.SinCos((panel + 1) * MathF.Tau / 8);
            mesh.Colour = panel % 2 == 0 ? colour : Vector3.Lerp(colour, Vector3.One, .55f);
            mesh.Quad(At(sin * radius, low, cos * radius), At(nextSin * radius, low, nextCos * radius),
                At(0, high, 0), At(0, high, 0), Vector3.Normalize(At(sin + nextSin, 3, cos + nextCos) - At(0, 0, 0)));
        }
    }

    public void Bar(Vector3 colour, Vector3 from, Vector3 to, float radius, int sides = 5)
    {
        mesh.Colour = colour;
        mesh.Bar(At(from.X, from.Y, from.Z), At(to.X, to.Y, to.Z), radius, sides: sides);
    }
}
