/*
 * Holds two layers on one page, of which the show methods switch on one and switch off the other.
 * ShowMe opens the introduction, which showSquadPage leaves for the squads; showTargetScreen opens
 * the break, which onContinue leaves for the second innings. The layer's On flag also tells
 * whether its step is still to be left, so each way out checks it first and clears it. Derived
 * classes supply the widgets that lead on, and MatchRecord adds a timer to the introduction.
 */
namespace Game;

/// <summary>Who plays whom, and where, while the ground is shown; and the target between the innings.</summary>
public abstract class MatchRecordBase : MatchPage
{
    private readonly FaceOff clubs = new(hasFaces: false), breakClubs = new();
    private readonly Text
        matchDetails = new("", TextStyle.Strong.At(24)),
        team = new("", TextStyle.Title, align: Side.Middle),
        Target = new("", TextStyle.Hero.At(64), Tone.Optic, Side.Middle),
        Status = new("", TextStyle.Strong, Tone.Text2, Side.Middle);

    private readonly Layers IntroScreenGO = new() { On = false }, TossScreeGO = new() { On = false };
    private readonly Drawing Mode;

    /// <summary>
    /// The weather is read when the icon is drawn, not when the page is built, so it follows the
    /// match at hand.
    /// </summary>
    protected MatchRecordBase() => Mode = new Drawing(
        28, 28, static (canvas, box) => (CONTROLLER.weatherCondition == "night" ? Icon.Moon : Icon.Sun).Draw(canvas, box, Tone.Optic, 2.4f));

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    public override bool Softens => IsBreak;

    /// <summary>The player reads the target.</summary>
    public bool IsBreak => Owner.On && TossScreeGO.On;

    /// <summary>In the break, by its place among the two of the match.</summary>
    protected virtual int SideAtLeft => CONTROLLER.BatTeamIndex;

    /// <summary>Introduces the match; then both elevens follow.</summary>
    public override void ShowMe()
    {
        (IntroScreenGO.On, TossScreeGO.On) = (true, false);
        clubs.Show(0);
        var overs = CONTROLLER.ChosenOvers;
        matchDetails.Value = $"FROM {PlainNumber.Write(overs)} OVERS - {StadiumPlans.NameOf(GroundRent.Chosen)}";
        base.ShowMe();
    }

    public virtual void showTargetScreen()
    {
        UpdateTarget();
        breakClubs.Show(SideAtLeft);
        (IntroScreenGO.On, TossScreeGO.On) = (false, true);
        // The base method is called directly: this class's own ShowMe would bring the introduction
        // back, and that of MatchRecord would start its timer too.
        base.ShowMe();
    }

    /// <summary>The target has been read, once.</summary>
    public void onContinue()
    {
        // Once the break has been left, a second call stops here, so the second innings can't
        // begin twice.
        if (!IsBreak)
        {
            return;
        }
        TossScreeGO.On = false;
        HideMe();
        GameModelScript.BeginSecondInnings();
    }

    protected override Widget Layout()
    {
        IntroScreenGO.Fill(
            BesideClubs(),
            new Column(
                0,
                new Space(),
                new Layers(clubs, Marks.Versus(42).At(.5f, .5f)).Size(height: 150),
                new Plate(new Skin(Tone.Ink.Fade(.92f), Radius: 0), (0, 10), new Row(14, Mode, matchDetails).Packed(along: Side.Middle))));
        TossScreeGO.Fill(
            new Plate(new Skin(Tone.Ink.Fade(.8f), Radius: 0), 0) { Blocks = true },
            new Column(
                0,
                new Space(70),
                breakClubs.Size(height: 280),
                new Space(30),
                team,
                Target,
                Status,
                new Space(28),
                new Row(0, BelowTarget()).Packed(along: Side.Middle)));
        return new Layers(IntroScreenGO, TossScreeGO);
    }

    /// <summary>What leads on from the introduction.</summary>
    protected abstract Widget BesideClubs();

    /// <summary>What leads on from the target.</summary>
    protected abstract Widget BelowTarget();

    protected void showSquadPage()
    {
        // Button and timer both end here. A click drops the call still waiting, which could
        // otherwise cut short a later introduction.
        Cancel(showSquadPage);
        if (IntroScreenGO.On)
        {
            IntroScreenGO.On = false;
            HideMe();
            GameModelScript.Toss.ShowSquads();
        }
    }

    private void UpdateTarget()
    {
        // The chaser is the club that CONTROLLER still lists as bowling, so this has to run before
        // the roles change. With a target of 151 from 20 overs of six balls, the line reads FROM
        // 120 BALLS AT 7.55 RUNS PER OVER. Without the cast to float, 151 / 120 would be cut to 1
        // and give 6.00. The invariant format keeps the decimal point in every language.
        var target = CONTROLLER.TargetToChase;
        var balls = Sides.BattingClub.actualOvers * RunRate.BallsOfAnOver;
        team.Value = CONTROLLER.TeamList[CONTROLLER.BowlingTeamIndex].teamName.ToUpperInvariant();
        Target.Value = $"NEED {target} RUN{(target == 1 ? "" : "S")} TO WIN";
        Status.Value = FormattableString.Invariant($"FROM {balls} BALLS AT {(float)target / balls * RunRate.BallsOfAnOver:0.00} RUNS PER OVER");
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class MatchRecord : MatchRecordBase
{
    private const float SecondsToRead = 4;

    public override void ShowMe()
    {
        base.ShowMe();
        // Goes on by itself after the wait unless the button is pressed first.
        After(SecondsToRead, showSquadPage);
    }

    protected override Widget BesideClubs() => new Button(showSquadPage) { Main = true };

    protected override Widget BelowTarget() => new Button("Continue", onContinue, main: true, height: 60).Size(260);
}
