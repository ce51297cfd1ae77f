using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a body that moves by a <see cref="Motion"/>. Its bones have the numbers of the clip player's; with fewer of them
/// there nothing shows.
/// </summary>
public sealed partial class FigureView(Motion motion) : Visual
{
    private const int RowsPerBone = 2;

    /// <summary>Nothing of a figure or its shadow is further from its hips, in metres.</summary>
    private const float Reach = 3.5f;

    /// <summary>From the hips of a usual figure to its fingertips as it stretches.</summary>
    private const float ArmsLength = 1.5f;

    /// <summary>Nothing of a figure is farther from its nearest bone, but for the bat.</summary>
    private const float Thickness = .25f;

    /// <summary>How far below its bone the middle of a bat is, and how far from there its ends.</summary>
    private const float BatsMiddle = .38f, HalfBat = .48f;

    /// <summary>A figure that fills less of the picture's height than this takes the next coarser level; the finest depends on the quality.</summary>
    private static readonly float[] leastShares = [.37f, .055f];

    /// <summary>One that fills more shows its face, which is made from the smaller share on; and where it fills the picture, on larger textures.</summary>
    private const float Face = .28f, NearlyFace = .22f, LargeFace = 1.5f;

    /// <summary>From afar the whites of open eyes would stare.</summary>
    private const float NarrowEyes = .94f;

    /// <summary>From afar a smile would be a line of grey.</summary>
    private const float WideMouth = 1.3f, WidestMouth = 1.1f;

    /// <summary>From this share on cloth shows its creases.</summary>
    private const float CloseUp = .58f;

    /// <summary>How much of the way to a stronger expression a face goes in a step, and back to a weaker one. Mouths that speak are quicker.</summary>
    private const float MoodGrows = .11f, MoodFades = .05f, MouthsPace = .14f;

    private static readonly Shader skin = new("figure.vert", "figure.frag");
    private static readonly Shader wornSkin = new("figure.vert", "figure.frag", part: "CLOSE 1\n#define WORN");
    private static readonly Shader shade = new("figure.vert", "shade.frag", part: "SHADE");
    private static readonly Shader moved = new("figure.vert", "shutter.frag", part: "MOVED");

    private static readonly Vector4 nowhere = new(0, 0, -1, -1);

    private readonly Vector4[] rows = new Vector4[FigureModel.MostBones * RowsPerBone];
    private Stance[] before = [];
    private Stance[] now = [];
    private int hips, head, bat, knuckle;
    private SceneObject? parent;
    private int jumps;
    private long remembered;

    /// <summary>The camera of the last picture, and after how many cuts: another picture has other faces at once.</summary>
    private (Camera? Camera, int? Cuts) shot;
    private float between;
    private Vector3 middle;

    private int level;

    /// <summary>Which of its head's shapes shows, counted from the coarsest.</summary>
    private int headShape = 1;

    private bool isNear, showsFace, makesFace, fillsPicture;
    private float openness = 1, laughter = 1;

    /// <summary>The body as it is dressed now; without one nothing shows.</summary>
    public FigureModel? Model { get; set; }

    /// <summary>How far the eyes are shut, 0 to 1.</summary>
    public float Shut { get; set; }

    /// <summary>What the eyes look at; without it they look ahead.</summary>
    public Vector3? LookAt { get; set; }

    /// <summary>Before he is dressed and has taken a pose, nothing of him shows.</summary>
    [MemberNotNullWhen(true, nameof(Model))]
    private bool HasPose => now.Length == Model?.Joints.Count;

    internal override Vector3? ShadowFrom => HasPose ? middle : null;

    internal override float ShadowReach => ArmsLength * now[hips].Size;

    internal override void Outline(EdgeMap edges)
    {
        for (var bone = 0; bone < now.Length; bone++)
        {
            var down = bone == bat ? Vector3.Transform(-Vector3.UnitY * BatsMiddle, now[bone].Turn) : default;
            edges.Add(now[bone].Place + down * now[hips].Size, (bone == bat ? HalfBat : Thickness) * now[hips].Size);
        }
    }

    internal override void Remember()
    {
        if (Model is null || motion.Player.Bones < Model.Joints.Count)
        {
            return;
        }
        if (now.Length != Model.Joints.Count)
        {
            (before, now, remembered) = (new Stance[Model.Joints.Count], new Stance[Model.Joints.Count], 0);
            hips = Math.Max(0, motion.Player.FindBone("hips"));
            head = Math.Max(0, motion.Player.FindBone("head"));
            bat = motion.Player.FindBone("bat");
            knuckle = Math.Max(0, motion.Player.FindBone("leftFingers1"));
            FindLimbs();
            FindCarriers();
            FindParts();
        }
        (before, now) = (now, before);
        var figure = Stance.Of(Owner);
        for (var bone = 0; bone < now.Length; bone++)
        {
            var pose = motion.Player.PoseOf(bone);
            now[bone] = new Stance(Owner.ToWorld(pose.Place), figure.Turn * pose.Turn, figure.Size);
        }
        for (var arm = 0; arm < Model.Lifts.Count; arm++)
        {
            var upper = Model.Lifts[arm].From;
            CrossingArm.GoRound(now[limbBones[0].To], -MathF.Sign(Model.Joints[upper].X), now.AsSpan(upper - 1, CrossingArm.Bones));
        }
        var latest = (Camera.Current, Camera.Current?.Stances.Cuts);
        var isCut = shot != latest;
        Mood = Mood is { } last && !isCut ? Follow(last) : null;
        shot = latest;
        if (HasJumped())
        {
            now.CopyTo(before, 0);
            isCut = true;
        }
        SwingCloth(isCut);
        (parent, jumps, remembered) = (Owner.Parent, motion.Jumps, Clock.Steps);
    }

    private Vector4 Follow(Vector4 last) =>
        Vector4.Lerp(last, nextMood,
            nextMood.LengthSquared() > last.LengthSquared() ? MoodGrows : MoodFades) with
        { Y = float.Lerp(last.Y, nextMood.Y, MouthsPace) };

    internal override bool Prepare(Painter painter)
    {
        if (!HasPose)
        {
            return false;
        }
        middle = Stance.Between(before[hips], now[hips], painter.Between).Place;
        if (!painter.Lens.Sees(middle, Reach))
        {
            return false;
        }
        Away = Vector3.Distance(middle, painter.Lens.Eye);
        var share = painter.ShareOfHeight(middle, now[hips].Size);
        isNear = share > CloseUp;
        showsFace = share > Face;
        makesFace = share > NearlyFace;
        fillsPicture = share > LargeFace;
        var size = Math.Clamp((share / painter.Quality.Detail - Face) / (LargeFace - Face), 0, 1);
        (openness, laughter) = (float.Lerp(NarrowEyes, 1, size), float.Lerp(WideMouth, 1, size));
        var coarser = Array.FindIndex(leastShares, least => share > least);
        level = share > painter.Quality.FinestShapes ? 0 : coarser < 0 ? leastShares.Length + 1 : coarser + 1;
        level = Math.Min(level, Model.Levels.Count - 1);
        var (finest, fine) = painter.Quality.HeadShapes;
        headShape = share > finest ? 3 : share > fine ? 2 : 1;
        FillRows(painter.Between);
        FillLimbs(painter.Between);
        // The figure's head may have made room for others since it was last seen: its shadow alone would have it made again, here and now.
        shownNear = shownNear?.Head.Colour.IsOn(painter.Gfx) == true ? shownNear : null;
        return true;
    }

    internal override void Draw(Painter painter)
    {
        var made = makesFace && painter.Quality.FineCloth ? Model!.CloseUp?.Invoke(fillsPicture) : null;
        nextMood = motion.Player.Mood ?? Model!.Mood;
        var feeling = Mood ??= nextMood;
        var near = made is { Head: var head } && Bring(painter, head) && showsFace ? made : null;
        shownNear = near;
        painter.Use(painter.Quality.WornCloth ? wornSkin : near is null || !isNear ? skin : nearSkin);
        painter.ShineOn(now[hips].Place);
        painter.Gfx.Bind("uSkin", 0, Model!.Skin.On(painter.Gfx));
        painter.Gfx.Bind("uPrint", 1, (Model.Print?.Depths ?? Model.Skin).On(painter.Gfx));
        painter.Gfx.Bind("uDrape", 2, (Model.Drape?.Slopes ?? Model.Skin).On(painter.Gfx));
        painter.Gfx.Set("uHang", Model.Drape is { Share: var share } ? Hang(share) : default);
        painter.Gfx.Bind("uFolds", 5, (painter.Quality.WornCloth && Model.Folds is { Value: var folds } ? folds : Model.Skin).On(painter.Gfx));
        painter.Gfx.Set("uInk", Model.Print?.Ink ?? default);
        painter.Gfx.Set("uChestInk", Model.Print?.ChestInk ?? default);
        painter.Gfx.Set("uBadge", Model.Print?.Badge ?? default);
        painter.Gfx.Set("uChest", Model.Print?.Chest ?? nowhere);
        painter.Gfx.Set("uBack", Model.Print?.Back ?? nowhere);
        painter.Gfx.Set("uHat", Model.Print?.Hat ?? nowhere);
        painter.Gfx.Set("uFine", painter.Quality.FineCloth ? 1 : 0);
        painter.Gfx.Set("uLimbs", limbRows);
        painter.Gfx.Set("uMouth", new Vector2(feeling.X, feeling.Y));
        if (near is { } close)
        {
            painter.Gfx.Set("uShut", 0f);
            Draw(painter.Gfx, close.Bodies[Math.Min(level, close.Bodies.Count - 1)]);
            DrawHead(painter, close.Head);
            return;
        }
        painter.Gfx.Set("uShut", Model.Eyes is null ? 0 : Shut);
        if (Shut > 0 && Model.Eyes is { } eyes)
        {
            painter.Gfx.Set("uLeftEye", new Vector4(eyes.Place, eyes.HalfWidth));
            painter.Gfx.Set("uLids", eyes.Lids);
        }
        Draw(painter.Gfx, level);
    }

    /// <summary>Faces too are there before a scene shows them.</summary>
    internal override void Bring(Painter painter)
    {
        if (Model is null || painter.Room <= 0)
        {
            return;
        }
        Model.Bring(painter);
        if (Quality.Current.FineCloth && Model.CloseUp?.Invoke(false) is { Head: var face })
        {
            Bring(painter, face);
        }
    }

    private static bool Bring(Painter painter, FigureHead face) => painter.Bring(face.Strands) && painter.Bring(face.Colour) && painter.Bring(face.Relief);

    internal override void DrawMovement(Painter painter, Lens before)
    {
        painter.Use(moved);
        FillRows(painter.Between - Shutter.Opening);
        painter.Gfx.Set("uBefore", rows);
        painter.Gfx.Set("uViewBefore", before.View);
        painter.Gfx.Set("uCarried", middle - Stance.Between(this.before[hips], now[hips], painter.Between - Shutter.Opening).Place);
        FillRows(painter.Between);
        Draw(painter.Gfx, level);
    }

    internal override void DrawShadow(Painter painter)
    {
        if (ShadesItself(painter) && painter.ShadowOf < 0)
        {
            painter.Use(shade);
            Draw(painter.Gfx, shownNear!.Bodies[0]);
            DrawHeadsShadow(painter, shownNear.Head);
            return;
        }
        painter.Use(shade);
        Draw(painter.Gfx, Math.Max(0, Math.Min(painter.Quality.ShadowShape, Model!.Levels.Count - (isNear ? 2 : 1))));
    }

    private void Draw(IGfx gfx, int level) => Draw(gfx, Model!.Levels[level]);

    private void Draw(IGfx gfx, FigureShape shape)
    {
        gfx.Set("uBones", rows);
        gfx.Set("uSize", now[hips].Size);
        gfx.Set("uKnuckle", Model!.Joints[knuckle]);
        SetSway(gfx);
        gfx.Set("uPull", Model.RaisedDrape is null ? default : Pull(between));
        gfx.Set("uLegs", Model.RaisedDrape is null ? default : Bends());
        gfx.Bind("uRaised", 3, (Model.RaisedDrape?.Slopes ?? Model.Skin).On(gfx));
        gfx.Bind("uShifts", 4, (Model.RaisedDrape?.Shifts ?? Model.Skin).On(gfx));
        gfx.Draw(shape.On(gfx));
    }

    /// <summary>The hips decide: the figure's own place may shift by a metre at once when clips change.</summary>
    private bool HasJumped() =>
        remembered != Clock.Steps - 1 || parent != Owner.Parent || jumps != motion.Jumps
        || now[hips].IsFarFrom(before[hips]) || now[hips].TurnsSharply(before[hips]);
}
