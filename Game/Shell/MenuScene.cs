/*
 * Builds the menu scene and its front page. Build hangs the popup holder, the back key handler and
 * the page under Root, and the page offers to go on with a saved match or to begin another. Both
 * ways end in LoadGameData.LoadGroundScene; they differ in what happens to the save before that,
 * since GoOn loads it and Play deletes it.
 */
using SkiaSharp;

namespace Game;

/// <summary>Where a match ends: another one, or the one that was left.</summary>
public sealed class MenuScene : Scene
{
    public override void Build()
    {
        new SceneObject("PopupHandler", Root).Add(new PopupHandler());
        new SceneObject("OLNavigationCn", Root).Add(new OLNavigationCn());
        new SceneObject("MainMenu", Root).Add(new MainMenu());
    }
}

/// <summary>The front page.</summary>
public sealed class MainMenu : Screen
{
    private readonly Text coinText = new("", TextStyle.Number), goldText = new("", TextStyle.Number);

    public override bool TakesKeys => true;

    protected override Widget Layout()
    {
        (coinText.Value, goldText.Value) = (PlainNumber.Write(CONTROLLER.Coins), PlainNumber.Write(CONTROLLER.Gold));
        // Laying out the page also puts the mode back to QuickPlay, whatever was set before.
        CONTROLLER.gameMode = CONTROLLER.GameMode.QuickPlay;
        // Decides three things: whether Continue is there, whether the other button reads "New
        // match" or "Play", and which of them is the main one. With no save, Play takes that part.
        var waits = AutoSave.HasMatch;
        var goOn = new Button("Continue", GoOn, main: true, height: 60) { On = waits };
        return new Layers(
            new Drawing(0, 0, PaintGround),
            new Crest(CONTROLLER.myTeamIndex, 360).At(1, .5f, -110),
            new Row(28, Money.Coins(coinText), Money.Gold(goldText)).At(1, 0, -40, 24),
            new Column(
                26,
                new Text("Tarvo", TextStyle.Hero, Tone.Optic),
                new Text("Cricket", TextStyle.Hero),
                Marks.Seam(300),
                new Row(18, goOn, new Button(waits ? "New match" : "Play", Play, main: !waits, height: 60)))
                .Packed(Side.Start)
                .At(0, .5f, 100));
    }

    private static void Play()
    {
        QuickMatch.Enter();
        // The save goes before the ground is loaded, so the match that was left cannot be
        // continued once a new one begins.
        AutoSave.DeleteFile();
        LoadGameData.SetBarChartDisplayOvers();
        LoadGameData.LoadGroundScene();
    }

    /// <summary>The ground is chosen from the record, which the match then reads once more. If it is damaged, a new match begins.</summary>
    private static void GoOn()
    {
        QuickMatch.Enter();
        // Holds for one start: OneTimeLoading sets it back to false when the match has begun.
        CONTROLLER.GameStartsFromSave = AutoSave.LoadGame();
        LoadGameData.GetBarChartOvers();
        LoadGameData.LoadGroundScene();
    }

    private static void PaintGround(SKCanvas canvas, SKRect box)
    {
        var club = ClubColours.Of(CONTROLLER.myTeamIndex).Main;
        using var shade = SKShader.CreateLinearGradient(
            new SKPoint(box.Left, box.Bottom), new SKPoint(box.Right, box.Top), [Tone.Ink, Tone.Slate9, club.Deep()], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawRect(box, paint);
    }
}
