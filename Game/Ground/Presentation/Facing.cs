namespace Game;

/// <summary>Faces, and where they look.</summary>
public static class Facing
{
    /// <summary>Metres from a man's feet to his eyes.</summary>
    public const float EyeHeight = 1.65f;

    private const string Head = FigurePlayer.Poised + "Head", Chest = FigurePlayer.Poised + "Spine2";

    public static Vector3 FaceOf(SceneObject man) => man.Get<Motion>()!.Bone(Head).Position;

    /// <summary>Where his face looks, one metre along the ground: a batsman stands sideways to it.</summary>
    public static Vector3 Ahead(SceneObject man)
    {
        var head = man.Get<Motion>()!.Bone(Head);
        return GroundPlan.Level(head.ToWorld(Vector3.UnitZ) - head.Position);
    }

    /// <summary>From where one sees his face and his chest.</summary>
    public static Vector3 Front(SceneObject man)
    {
        var chest = man.Get<Motion>()!.Bone(Chest);
        return GroundPlan.Level(Ahead(man) + GroundPlan.Level(chest.ToWorld(Vector3.UnitZ) - chest.Position));
    }
}
