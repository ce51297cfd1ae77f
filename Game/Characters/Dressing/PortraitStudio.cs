using People;
using SkiaSharp;

namespace Game;

/// <summary>Photographs players for the pages of a match, each of them once; the next match begins without them.</summary>
public sealed class PortraitStudio : Component
{
    /// <summary>Below the turf, where no other camera looks.</summary>
    private static readonly Vector3 place = new(0, -60, 0);

    private readonly Dictionary<FigureLook, SKImage> portraits = [];

    private readonly Camera camera;
    private readonly SceneObject sitter;
    private readonly Motion motion;
    private readonly FigureView view;
    private FigureLook? wanted;

    public PortraitStudio(Scene scene)
    {
        sitter = new SceneObject("PortraitSitter", scene.Root) { Position = place, Angles = new Vector3(0, 200, 0) };
        motion = sitter.Add(new Motion(CricketClips.Fielders));
        view = sitter.Add(new FigureView(motion));
        var eye = new SceneObject("PortraitCamera", scene.Root) { Position = place + new Vector3(0, 1.5f, -3.4f), Angles = new Vector3(3.5f, 0, 0) };
        camera = eye.Add(new Camera { FieldOfView = 21, Enabled = false });
    }

    /// <summary>The player's portrait; null until it has been taken.</summary>
    public SKImage? PortraitOf(PlayerInfo player, Kit kit)
    {
        var isWoman = CONTROLLER.genderState == CONTROLLER.GenderState.Women;
        var look = PlayerLook.Of(player, Role.Bowler, kit, isWoman);
        look = look with { Face = look.Face with { Expression = Expression.Smiling } };
        if (!portraits.TryGetValue(look, out var portrait))
        {
            wanted = look;
        }
        return portrait;
    }

    protected override void Begin() => motion.Play("Idle");

    protected override void Removed()
    {
        foreach (var portrait in portraits.Values)
        {
            portrait.Dispose();
        }
        portraits.Clear();
    }

    /// <summary>The body is dressed in one step and photographed in the next, when it stands.</summary>
    protected override void LateStep()
    {
        if (wanted is null || !App.HasWindow || Wardrobe.Fetch(wanted) is not { IsCompletedSuccessfully: true } body)
        {
            return;
        }
        if (view.Model != body.Result)
        {
            view.Model = body.Result;
        }
        else if (body.Result.CloseUp?.Invoke(motion.Player) is not null && camera.Photograph(sitter, 880, 1000) is { } portrait)
        {
            portraits[wanted] = portrait;
            wanted = null;
        }
    }
}
