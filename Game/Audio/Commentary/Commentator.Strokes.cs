using static Game.LineChoice;

namespace Game;

/// <summary>Strokes, runs, and balls without any.</summary>
public sealed partial class Commentator
{
    /// <summary>The over in which no more is said of balls left alone, and how many were before that.</summary>
    private int wellLeftOvers = -1, wellLeftInOvers = -1;

    private Dictionary<int, LinePicker> Strokes()
    {
        var wellLeft = Bag(clips.wellLeftBall);
        return new()
        {
            [CueEvent.OffTheMark] = new(
                Bag(clips.batsmanOffTheMarkGeneric),
                Any(clips.batsmanOffTheMarkSingle),
                Bag(clips.batsmanOffTheMarkBoundary),
                Bag(clips.batsmanOffTheMarkFirstBall)),
            [CueEvent.GoodShot] = new()
            {
                [0] = Any(clips.genericShotGrounded),
                [2] = Chance(1, 2, Any(clips.genericShotGrounded)),
                [3] = Any(clips.offsideShotGrounded),
                [4] = Any(clips.pullShotGrounded),
                [9] = Any(clips.squareCutShotGrounded),
                [11] = Any(clips.outsideEdgeGrounded),
                [12] = Bag(clips.edgedShot),
            },
            [CueEvent.LoftedShot] = LoftedShots(),
            [CueEvent.DotBall] = new(
                If(() => CONTROLLER.DotInAOver >= 2, Chance(2, 10, Bag(clips.dotBallSecond))),
                If(() => SoundController.dotBallCount == 1, Chance(2, 10, Bag(clips.dotBallFirst))),
                Bag(clips.dotBallLastOver)),
            [CueEvent.Defence] = new() { Otherwise = Bag(clips.genericDefenseShot) },
            [CueEvent.DiveForTheCrease] = new(
                Bag(clips.diveCommentary),
                Chance(3, 10, Remember(() => sound.isDiveRunCompleted = true, Bag(clips.runningCommentary))))
            {
                When = IsSilent,
            },
            [CueEvent.Shot] = new(NamedShots.Select(shot => Any(shot))) { When = IsFree },
            [CueEvent.RunStatus] = new()
            {
                When = IsFree,
                [0] = Remember(() => sound.isSingleRunCompleted = true, Bag(clips.runCompleted)),
                [3] = Bag(clips.twoRuns),
            },
            [CueEvent.LeftAlone] = new() { When = () => IsFree() && MayPraiseTheLeave(), Otherwise = wellLeft },
            [CueEvent.Drive] = new(clips.driveNoRuns.Select(Only)) { When = IsFree, First = () => sound.fieldThrowNoRun = true },
        };
    }

    private string[][] NamedShots =>
    [
        clips.coverDrive, clips.coverSlog, clips.frontDefense, clips.frontPush, clips.helicopter, clips.hook, clips.lateCut,
        clips.legGlance, clips.loftedCover, clips.loftedOnDrive, clips.loftedOffDrive, clips.loftedPull, clips.loftedSquare,
        clips.loftedStraight, clips.loftedSweep, clips.midPush, clips.midWicketSlog, clips.offDrive, clips.onDrive,
        clips.onsidePush, clips.onsideSlog, clips.reverseSweep, clips.squareCut, clips.squarePush, clips.squareSlog,
        clips.straightDrive, clips.straightSlog, clips.loftedThirdMan, clips.backPush, clips.deepMidWicket,
        clips.extraCoverDrive, clips.paddleSweep, clips.SwitchHit, clips.unOrthodoxShot,
    ];

    /// <summary>By how far the ball carried.</summary>
    private LinePicker LoftedShots()
    {
        var sureSix = Any(clips.sureSixShotLofted);
        return new()
        {
            [0] = Any([.. clips.genericShotLofted[..2], .. clips.genericShotLofted[3..]]),
            [1] = Any(clips.genericShotLofted),
            [2] = Bag(clips.bigDistShotLofted),
            [3] = sureSix,
            [4] = Any(clips.hardHitSureSixShotLofted[..3]),
            [5] = Any(clips.hardHitSureSixShotLofted),
            [6] = sureSix,
            [7] = sureSix,
            [8] = sureSix,
            [9] = WhenFree(OncePerOver(Bag(clips.poorShotLofted))),
        };
    }

    /// <summary>Three times; then the rest of that over passes without.</summary>
    private bool MayPraiseTheLeave()
    {
        if (Over == wellLeftOvers)
        {
            return false;
        }
        (wellLeftOvers, wellLeftInOvers) = wellLeftInOvers < 1 ? (wellLeftOvers, wellLeftInOvers + 1) : (Over, -1);
        return true;
    }
}
