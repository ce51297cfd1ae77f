namespace Game;

/// <summary>
/// The strip of a match between two machines: each player has a card, the one at this machine at the left. Whoever has to
/// hurry is pushed aside by his clock, and above the other's card stands for what the game waits.
/// </summary>
public sealed class MP_Scoreboard : ScoreboardBase
{
    private const float Edge = 40, Foot = -20, PushedBy = 67, SecondsToPush = .5f;

    /// <summary>Right of the sign for effects.</summary>
    private const float BesideEffect = Edge + 74;

    private const int BallsOfAnOver = 6;

    private readonly MultiplayerManager room;
    private readonly MP_AfkManager limit;
    private readonly RivalCard batting, bowling;
    private readonly Text target = new("", TextStyle.Number.At(25), Tone.Ink);
    private readonly Column aim;
    private readonly SecondsRing myClock, otherClock;
    private readonly WaitNote waiting = new("");
    private readonly Text warning = new("", TextStyle.Strong.At(24), Tone.Ink), advice = new("", TextStyle.Body.At(20), Tone.Ink);
    private readonly Plate warned;

    private int seconds;

    /// <summary>
    /// How far each card has made room for a clock, which comes and goes with it: who bowls or opens his fields as his last
    /// seconds begin would see it flash.
    /// </summary>
    private float myPush, otherPush;

    public MP_Scoreboard(MultiplayerManager room, MP_AfkManager limit)
    {
        (this.room, this.limit) = (room, limit);
        Array.ForEach([.. batsmen, bowler], static row => row.Narrow());
        aim = new Column(-2, new Text("Target", TextStyle.Label.At(14), Tone.Slate5), target).Packed(along: Side.Middle);
        batting = new(new Row(10, ScoreText, aim).Packed(along: Side.Middle), 172, new Column(0, batsmen[0], batsmen[1]).Packed(along: Side.Middle));
        bowling = new(OverText, 96, new Column(1, bowler, cells).Packed(along: Side.Middle));
        (myClock, otherClock) = (Clock(), Clock());
        warned = new Plate(new Skin(Tone.Warn, Tone.Warn.Dark(.08f), 4, Slant: Outline.Slant, Shadow: 8), (30, 10), new Column(2, warning, advice)) { On = false };

        SecondsRing Clock() => new(() => seconds, MP_AfkManager.MostShown, 60);
    }

    /// <summary>For whom the game waits; nothing hides it.</summary>
    public string Waiting
    {
        set => (waiting.Value, waiting.On) = (value, value.Length > 0);
    }

    /// <summary>What this player must not do again, and how he avoids it; nothing hides it.</summary>
    public (string Text, string Advice) Warning
    {
        set => (warning.Value, advice.Value, warned.On) = (value.Text, value.Advice, value.Text.Length > 0);
    }

    /// <summary>Both machines know how the match stands, and so draw the same speed.</summary>
    protected override Draws SpeedLuck => new(Sides.BattingClub.currentMatchScores + 1000 * (Sides.BattingClub.currentMatchBalls + Sides.BattingClub.currentMatchExtras));

    public override void UpdateScoreCard()
    {
        base.UpdateScoreCard();
        batting.Show(Rival.Of(room, Sides.UserBats));
        bowling.Show(Rival.Of(room, Sides.UserBowls));
        (target.Value, aim.On) = (PlainNumber.Write(CONTROLLER.TargetToChase), CONTROLLER.currentInnings == 1);
    }

    /// <summary>The strip's first picture may come before its first step.</summary>
    protected override void Shown() => PlaceCards(PushedBy);

    protected override void Step()
    {
        base.Step();
        PlaceCards(PushedBy * Engine.Clock.Step / SecondsToPush);
    }

    /// <summary>After an over's last ball the strip goes first: at the other end the mark would flash up.</summary>
    protected override void Mark(StripRow batsman, bool isStriker)
    {
        if (!GameModelScript.Scorer.IsOverComplete)
        {
            base.Mark(batsman, isStriker);
        }
    }

    protected override BallMark[] Cells(IReadOnlyList<string> codes) =>
        [.. codes.Concat(Enumerable.Repeat("", Math.Max(0, BallsOfAnOver - codes.Count))).Select(static code => new BallMark(code, 28))];

    protected override Widget Layout() => new Layers(
        new Still(StripLook.Foot(), batting, bowling),
        myClock.At(0, 1, Edge, Foot - 4),
        otherClock.At(1, 1, -Edge, Foot - 4),
        new Row(8, runRate, freeHit, ballSpeed, sixDistance).At(.5f, 1, 0, -104),
        waiting.At(1, 1, -Edge, -100),
        warned.At(0, 0, BesideEffect, 28));

    /// <param name="most">How far a card may move.</param>
    private void PlaceCards(float most)
    {
        var isHurried = limit.SecondsShown is not null;
        seconds = limit.SecondsShown ?? seconds;
        (myPush, otherPush) = (Push(myPush, isHurried && limit.IsMine), Push(otherPush, isHurried && !limit.IsMine));
        (myClock.Alpha, otherClock.Alpha) = (myPush / PushedBy, otherPush / PushedBy);
        var (mine, other) = Sides.UserBats ? (batting, bowling) : (bowling, batting);
        mine.At(0, 1, Edge + myPush, Foot);
        other.At(1, 1, -Edge - otherPush, Foot);

        float Push(float now, bool isOut) => Math.Clamp(now + (isOut ? most : -most), 0, PushedBy);
    }
}
