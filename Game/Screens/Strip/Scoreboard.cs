namespace Game;

/// <summary>
/// The strip at the foot of the screen: the score, and beside it either who bats and bowls or the balls of the over. It
/// keeps no score of its own.
/// </summary>
public abstract partial class ScoreboardBase : MatchPage, IMatchStrip
{
    private const int LongestName = 10, CellsInView = 6;

    /// <summary>Sixes from here on are worth telling.</summary>
    private const int FarSix = 66;

    /// <summary>The strip of the present mode, where it has one of its own.</summary>
    public IMatchStrip? ModeStrip;

    /// <summary>Who stands in the first and the second row: rows keep their batsmen, the mark moves.</summary>
    public int SCstrikerIndex, SCnonStrikerIndex = 1;

    /// <summary>The ball that is shown as scored, though the match has not scored it yet.</summary>
    private BallReport? certain;

    /// <summary>One without runs is told with its word: before, an appeal may still be open.</summary>
    private static BallReport? CertainBall =>
        GroundPlay.Live is { CertainBall: { } ball } ground && (ball.Total > 0 || ground.RunsWord.Length > 0) ? ball : null;

    private static int InningsBalls => CONTROLLER.ChosenOvers * RunRate.BallsOfAnOver;

    /// <summary>Which of its texts the line above the strip shows until the next ball.</summary>
    private int line;

    /// <summary>The line above tells runs and balls that are left, and no second line has to.</summary>
    private bool isNeedAbove;

    public override void ShowMe()
    {
        line = Dice.ForShow.Below(0, RunRateLine.Draws);
        showRunRate();
        if (ModeStrip is not null)
        {
            ModeStrip.ShowMe();
            return;
        }
        base.ShowMe();
        freeHit.On = GameModelScript.Ground.getLineFreeHitBall();
        HidePause(false);
        ShowPowerPlayText();
    }

    public override void HideMe()
    {
        if (ModeStrip is not null)
        {
            ModeStrip.HideMe();
            return;
        }
        HidePause(true);
        base.HideMe();
    }

    public void HidePause(bool hide)
    {
        pauseBtn.On = GameModelScript.Rules.MayPause;
        StripLook.Allow(pauseBtn, !hide);
        ModeStrip?.HidePause(hide);
    }

    public bool isPauseBtnActive() => ModeStrip?.isPauseBtnActive() ?? (pauseBtn is { On: true, Usable: true } && Owner.Visible);

    public void pauseGame()
    {
        GameModelScript.Pause.GamePaused(true);
        GameModelScript.Play?.Wipe.endScreenTransition();
    }

    public virtual void UpdateScoreCard()
    {
        var club = Sides.BattingClub;
        certain = CertainBall;
        var (runs, balls) = (certain?.Total ?? 0, certain is { IsLegal: true } ? 1 : 0);
        ShowScore(certain is null ? GameModelScript.Scorer.ScoreStr : GroundPlay.Live!.BallEnd.CertainScore);
        OverText.Value = $"OVERS {RunRate.Overs(club.currentMatchBalls + balls)}({club.actualOvers})";
        ShowBatsman(0, SCstrikerIndex);
        ShowBatsman(1, SCnonStrikerIndex);

        var player = Sides.Bowling.PlayerList[CONTROLLER.CurrentBowlerIndex];
        bowler.Player.Value = player.ScoreboardName.ToUpperInvariant();
        bowler.Figures.Value = $"{player.BowlerList.Wicket}-{player.BowlerList.RunsGiven + runs}";
        bowler.Balls.Value = $"({RunRate.Overs(player.BowlerList.BallsBowled + balls)})";
        ShowNeed();
    }

    public void UpdateCurrentBallInfo()
    {
        if (ModeStrip is not null)
        {
            ModeStrip.UpdateCurrentBallInfo();
        }
        else if (CONTROLLER.CurrentBall >= 0)
        {
            ShowCells();
            if (Owner.Visible)
            {
                // After an over's last ball the strip goes first: they would flash up.
                After(0, ShowPlayers);
            }
            else
            {
                ShowPlayers();
            }
        }
    }

    /// <summary>The balls of an over that was begun before the match was left.</summary>
    public void InCompleteMatchBallInfo() => ShowCells();

    public void NewOver()
    {
        ShowCells();
        ModeStrip?.NewOver();
    }

    private void ShowPlayers() => showPlayerBallHolder(true);

    /// <param name="status">True for batsmen and bowler, false for the balls of the over.</param>
    public void showPlayerBallHolder(bool status)
    {
        players.On = status || CONTROLLER.CurrentBall == -1;
        balls.On = !players.On;
    }

    public void setBatsmanndex() => (SCstrikerIndex, SCnonStrikerIndex) = (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex);

    /// <summary>A free hit is due, or has been played.</summary>
    public void showFreeHitBg(bool canShow)
    {
        freeHit.On = canShow;
        Note(speed: false, sixDistance.On);
    }

    /// <summary>By which the speed of a ball varies.</summary>
    protected virtual Draws SpeedLuck => Dice.ForShow;

    /// <param name="type">0 for how far a six went, 1 for how fast the ball was.</param>
    public void UpdateStripText(int type)
    {
        if (type == 1)
        {
            var isSlow = (CONTROLLER.isSpecialDelivery || CONTROLLER.isSpecialDeliveryHitted) && CONTROLLER.isSlowBall
                || GroundPlay.Live is { Bowling.isSlowerBall: true };
            BallSpeedLabel.Value = $"{Batting.SpecialWord} {BallSpeed.Text(CONTROLLER.BowlerType, CONTROLLER.BowlingSpeed, isSlow, SpeedLuck)}".TrimStart();
        }
        else if (CONTROLLER.SixDistance >= FarSix)
        {
            SixDistanceLabel.Value = $"{CONTROLLER.SixDistance} m";
            ShowSixDistance();
        }
        else
        {
            HideSixDistance();
        }
    }

    public void ShowBallSpeed() => Note(speed: true, six: false);

    /// <summary>The stroke begins, or the ball is let go: its speed, and the over that it belongs to.</summary>
    public void ShowBall()
    {
        UpdateStripText(1);
        ShowBallSpeed();
        showPlayerBallHolder(false);
    }

    /// <summary>Nothing of the last ball concerns the innings that begins.</summary>
    public void ForgetBall() => Note(speed: false, six: false);

    public void ShowSixDistance() => Note(speed: false, six: true);

    public void HideSixDistance() => Note(ballSpeed.On, six: false);

    /// <summary>The bowler waits for the next ball.</summary>
    public void BowlerToBatsman() => Note(speed: ballSpeed.On && CONTROLLER.isFreeHitBall, six: false);

    public void TargetToWin()
    {
        CONTROLLER.RequiredRun = CONTROLLER.TargetToChase - Sides.BattingClub.currentMatchScores;
        UpdateStripText(0);
    }

    /// <summary>Runs are seen as soon as nothing can change them, and scored when the umpire has signalled.</summary>
    protected override void Step()
    {
        if (CertainBall is { } ball && ball != certain)
        {
            UpdateScoreCard();
            ShowCells();
            showRunRate();
        }
    }

    /// <summary>A new score jumps into the eye.</summary>
    private void ShowScore(string score)
    {
        if (ScoreText.Value != score)
        {
            ScoreText.Value = score;
            ScoreText.StopTweens();
            ScoreText.Vary(1.18f, 1, .32f, size => ScoreText.LocalScale = new Vector3(size, size, 1));
        }
    }

    private RunRateLine Rate()
    {
        var club = Sides.BattingClub;
        var (runs, balls) = (club.currentMatchScores + (CertainBall?.Total ?? 0), club.currentMatchBalls + (CertainBall is { IsLegal: true } ? 1 : 0));
        return new(CONTROLLER.currentInnings == 1, runs, balls, CONTROLLER.TargetToChase - runs, InningsBalls - balls);
    }

    private void showRunRate()
    {
        var rate = Rate();
        currentRunRateText.Value = CONTROLLER.CurrentBall == -1 || MatchMode.Now.HasRoom ? "" : rate.Text(line) ?? "";
        runRate.On = currentRunRateText.Value.Length > 0;
        isNeedAbove = runRate.On && rate.TellsNeed(line);
        ShowNeed();
    }

    private void ShowNeed()
    {
        var rate = Rate();
        (need.Value, need.Colour) = rate.IsOpen && !isNeedAbove
            ? ($"Need {rate.Needed} from {rate.BallsLeft} ball{(rate.BallsLeft == 1 ? "" : "s")}", Tone.Optic)
            : ("Bowling", Tone.Text2);
    }

    private void ShowPowerPlayText()
    {
        StripLook.Name(TeamLogo, abbreviation);
        powerplay.On = CONTROLLER.PowerPlay;
    }

    /// <summary>A row that has lost its batsman keeps his last figures until the next one is in.</summary>
    private void ShowBatsman(int row, int player)
    {
        if (player != CONTROLLER.StrikerIndex && player != CONTROLLER.NonStrikerIndex)
        {
            return;
        }
        var (shown, batsman) = (batsmen[row], Sides.Batting.PlayerList[player]);
        var name = batsman.ScoreboardName;
        shown.Player.Value = name[..Math.Min(name.Length, LongestName)].ToUpperInvariant();
        var faced = player == CONTROLLER.StrikerIndex ? certain : null;
        shown.Figures.Value = $"{batsman.BatsmanList.RunsScored + (faced?.Runs ?? 0)}";
        shown.Balls.Value = $"({batsman.BatsmanList.BallsPlayed + (faced is { IsFaced: true } ? 1 : 0)})";
        Mark(shown, player == CONTROLLER.StrikerIndex);
    }

    protected virtual void Mark(StripRow batsman, bool isStriker) => batsman.Mark(isStriker);

    /// <summary>One cell for each ball, named by its place; the seventh pushes the first out of view.</summary>
    private void ShowCells()
    {
        var codes = Sides.BattingClub.ballByBallUpdate;
        codes = CertainBall is { } ball ? [.. codes, CodeOf(ball)] : codes;
        cells.Fill(Cells(codes));
        for (var place = 0; place < codes.Count - CellsInView; place++)
        {
            cells.Children[place].On = false;
        }
    }

    /// <summary>The sign that the ball will have once it is scored.</summary>
    private string CodeOf(BallReport ball) => BallCode.Of(new ScoredBall(
        ball.IsLegal, ball.IsFaced, ball.Runs, ball.Extras, CONTROLLER.StrikerIndex, ball.IsOut == 1, ball.Wicket,
        CONTROLLER.CurrentBowlerIndex, ball.Catcher, ball.Out, ball.IsBoundary)
    {
        IsOverStepped = GameModelScript.Ground.getOverStepBall(),
        Facts = GameModelScript.Ground.Facts,
    });

    /// <summary>The signs of an over's balls.</summary>
    protected virtual BallMark[] Cells(IReadOnlyList<string> codes) => [.. codes.Select(static (code, place) => new BallMark(code).Named($"{place}"))];

    private void Note(bool speed, bool six) => (ballSpeed.On, sixDistance.On) = (speed, six);
}

/// <summary>In a match against the computer.</summary>
public sealed class Scoreboard : ScoreboardBase;
