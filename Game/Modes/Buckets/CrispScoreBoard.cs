/*
 * Keeps the strip over the sixes challenge in step with the counts in BucketChallenge and
 * CONTROLLER. UpdateStripText is the common way in: ShowMe, UpdateCurrentBallInfo and
 * activateParticle all go through it, and it hands the lives on to ShowLives. After a six,
 * activateParticle also shows the distance and a burst of particles, which EndCelebration takes
 * away again. The constructor builds the plates that are switched on and off later, and Layout
 * only puts them in their places.
 */
namespace Game;

/// <summary>What stands over the challenge: sixes, points, the last one's way, and the lives.</summary>
public sealed class CrispScoreBoard : MatchPage, IMatchStrip
{
    /// <summary>Shorter ones are nothing to boast of.</summary>
    private const int LongSix = 65;

    private const float CelebrationSeconds = 2;

    private readonly Text
        SixDistanceLabel = new("", TextStyle.Heading),
        totalSixes = new("0", TextStyle.Big.At(48)),
        totalPoints = new("0", TextStyle.Big.At(48), Tone.Optic),
        metres = new("", TextStyle.Big.At(76), Tone.OnOptic),
        livesLeft = new("", TextStyle.Label, align: Side.Middle);

    private readonly Layers LivesState = new();
    private readonly Crest crest = new(0, 50);
    private readonly Plate last, distance;
    private readonly Button pauseBtn;
    /// <summary>
    /// The burst that is flying now, or null. It is held here so that it can be removed.
    /// </summary>
    private SceneObject? particleEffectHolder;

    public CrispScoreBoard()
    {
        last = new Plate(Skin.Glass, (20, 8), new Row(16, crest, SixDistanceLabel)) { On = false };
        distance = new Plate(new Skin(Tone.Optic, Tone.Optic.Dark(.08f), 6, Slant: Outline.Slant, Shadow: 14),
            (44, 6), new Row(8, metres, new Text("M", TextStyle.Title, Tone.OnOptic)))
        { On = false };
        // GameModelScript is looked up when the button is pressed, not while the page is being
        // constructed.
        pauseBtn = Page.Sign(Icon.Pause, () => GameModelScript.ScoreBoardScript.pauseGame(), 50).Named("Pause");
    }

    public override void ShowMe()
    {
        base.ShowMe();
        UpdateStripText();
        HidePause(false);
    }

    public void HidePause(bool hide) => StripLook.Allow(pauseBtn, !hide);

    /// <summary>
    /// Both must hold: a usable button on a hidden strip does not count as active.
    /// </summary>
    public bool isPauseBtnActive() => pauseBtn.Usable && Owner.Visible;

    public void UpdateCurrentBallInfo() => UpdateStripText();

    /// <summary>
    /// Nothing on this strip counts overs, so a new one changes nothing.
    /// </summary>
    public void NewOver()
    {
    }

    public void UpdateStripText()
    {
        (totalSixes.Value, totalPoints.Value) = (PlainNumber.Write(BucketChallenge.CrispNoOfsixes), PlainNumber.Write(BucketChallenge.CrispTotalPoint));
        ShowLives(BucketChallenge.CrispNoOfLives);
        crest.Club = CONTROLLER.myTeamIndex;
        // 65 itself is not enough. Nothing here switches the plate off again, so after a six of 80
        // and one of 60 it still reads 80.
        if (CONTROLLER.SixDistance > LongSix)
        {
            (last.On, SixDistanceLabel.Value) = (true, $"LAST SIX DISTANCE {CONTROLLER.SixDistance} METERS");
        }
    }

    public void ShowLives(int lost)
    {
        // The argument is shown and not the counter, because CrispLivesTween passes one life more
        // than CrispNoOfLives holds while its banner is up. With three lives, one lost reads "2
        // LIVES LEFT".
        livesLeft.Value = CrispLivesTween.Told(BucketChallenge.Lives - lost);
        LivesState.Fill(BucketPicture.Lives(52, lost));
    }

    /// <summary>Balls and shreds of paper fly where the six has come down, and its way is told.</summary>
    public void activateParticle(Vector3 place)
    {
        UpdateStripText();
        // The base method is called, not the own ShowMe, which would also allow the pause button
        // again.
        base.ShowMe();
        (metres.Value, distance.On) = (PlainNumber.Write(CONTROLLER.SixDistance), true);
        distance.Vary(.6f, 1, .3f, size => distance.LocalScale = new Vector3(size)).Ease(Ease.OutBack);
        // An earlier burst goes first; otherwise its only reference here would be overwritten and
        // it could not be removed.
        deActivateParticle();
        particleEffectHolder = BucketParticles.Burst(place);
        After(CelebrationSeconds, EndCelebration);
    }

    public void deActivateParticle()
    {
        particleEffectHolder?.Remove();
        particleEffectHolder = null;
    }

    protected override Widget Layout() => new Layers(
        new Row(
            14,
            pauseBtn,
            new Plate(Skin.Glass, (24, 10), new Row(
                26,
                new Column(-8, new Text("Sixes", TextStyle.Label.At(14), Tone.Text2), totalSixes),
                new Column(-8, new Text("Points", TextStyle.Label.At(14), Tone.Text2), totalPoints)))).Packed(Side.Start).At(0, 0, 40, 28),
        new Plate(Skin.Glass, (20, 10), new Column(4, LivesState, livesLeft)).At(1, 0, -40, 28),
        distance.At(.5f, 0, 0, 40),
        last.At(0, 1, 40, -28));

    private void EndCelebration()
    {
        distance.On = false;
        deActivateParticle();
    }
}
