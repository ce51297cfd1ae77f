using SkiaSharp;

namespace Game;

/// <summary>The banner after a ball that has cost a life: it comes, stays, and goes.</summary>
public sealed class CrispLivesTween : MatchPage
{
    public const float Seconds = 3;

    private const float FadeTime = .35f;

    private readonly Text _lives = new("", TextStyle.Title, align: Side.Middle), sixTitle = new("", TextStyle.Strong.At(24), Tone.Optic, Side.Middle);
    private readonly Layers LivesState = new();
    private readonly Plate panel;
    private float since;

    public CrispLivesTween() => panel = new Plate(
        new Skin(Tone.Slate8.Fade(.95f), Tone.Ink.Fade(.97f), 12, SKColors.White.Fade(.12f), Shadow: 30), (70, 26),
        new Column(16, sixTitle, new Row(0, LivesState).Packed(along: Side.Middle), _lives));

    public override int Order => PageLayer.Choice;

    public static string Told(int left) => left switch { 0 => "NO LIVES LEFT", 1 => "1 LIFE LEFT", _ => $"{left} LIVES LEFT" };

    /// <summary>The life is gone already for the player; the match counts it when the banner has gone.</summary>
    public override void ShowMe()
    {
        var lost = Math.Min(BucketChallenge.Lives, BucketChallenge.CrispNoOfLives + 1);
        (sixTitle.Value, _lives.Value) = ("That was no six", Told(BucketChallenge.Lives - lost));
        LivesState.Fill(BucketPicture.Lives(92, lost));
        ((BucketMatch)GameModelScript).CrispScoreBoardScript.ShowLives(lost);
        since = Clock.Now;
        base.ShowMe();
        if (CONTROLLER.sndController is { } sound)
        {
            sound.SwitchToCrowdAmbience(0, .03f);
            sound.weightageValue = 5;
            sound.Run(sound.PlayDisAppointAmb);
        }
    }

    /// <summary>The first one would be there at once, go out and then come.</summary>
    protected override void Shown() => Step();

    protected override void Step() => panel.Alpha = Math.Clamp(Math.Min(Clock.Now - since, since + Seconds - Clock.Now) / FadeTime, 0, 1);

    /// <summary>
    /// How the ball ended is told here, before or after it has cost the life, and never beside it: a word that began in this
    /// step is in no picture yet. That he is not out is no reason for it.
    /// </summary>
    protected override void LateStep() => sixTitle.Value = AnimationManager.Take() is { } word and not SpriteList.NotOutSprite ? word : sixTitle.Value;

    protected override Widget Layout() => new Layers(panel.At(.5f, .42f));
}
