/*
 * Answers for strokes, dots, runs, balls left alone, boundaries and winning hits. Strokes and
 * Boundaries are called while the commentator is built, and the functions in their pickers run at
 * each pick. Conditions sit at two levels: When governs a whole picker, while If, Chance and
 * OncePerOver wrap single lines. The order of wrapping matters, because a flag or counter changes
 * only if the wrapper around it lets the call through. Balls left alone are counted in two fields
 * that outlast the over.
 */
using static Game.CueEvent;
using static Game.LineChoice;

namespace Game;

/// <summary>Strokes, runs and boundaries, and balls without any.</summary>
public sealed partial class Commentator
{
    /// <summary>The over in which no more is said of balls left alone, and how many were before that.</summary>
    private int wellLeftOvers = -1, wellLeftInOvers = -1;

    /// <summary>
    /// PoorLoft asks WhenFree outside OncePerOver, so a busy commentary does not use up the over.
    /// Loft leaves out entry 2 of genericShotLofted, which LoftOfPull keeps. NamedShots follows the
    /// events that begin with CoverDrive, so a shot added to one order must be added at the same
    /// place in the other. HardRunning sets isDiveRunCompleted inside Chance, thus only when the
    /// chance falls to it.
    /// </summary>
    private LinePicker[] Strokes() =>
    [
        new()
        {
            // The three pickers of strokes share this topic; those for runs, dots and balls left
            // alone set none.
            Topic = Topic.Stroke,
            [GroundStroke] = Any(clips.genericShotGrounded),
            [Pull] = Any(clips.pullShotGrounded),
            [EdgeForFour] = Any(clips.outsideEdgeGrounded),
            [TopEdge] = Bag(clips.edgedShot),
            [Defence] = Bag(clips.genericDefenseShot),
            [PoorLoft] = WhenFree(OncePerOver(Bag(clips.poorShotLofted))),
            [Loft] = Any([.. clips.genericShotLofted[..2], .. clips.genericShotLofted[3..]]),
            [LoftOfPull] = Any(clips.genericShotLofted),
            [FineLoft] = Any(clips.sureSixShotLofted),
            [HardLoft] = Any(clips.hardHitSureSixShotLofted[..3]),
            [HugeLoft] = Bag(clips.bigDistShotLofted),
        },
        new(CoverDrive, NamedShots.Select(shot => Any(shot))) { When = IsFree, Topic = Topic.Stroke },
        new(DriveToBackwardPoint, clips.driveNoRuns.Zip(clips.moreDriveNoRuns.Chunk(2), static (line, others) => Bag([line, .. others])))
        {
            // Zip joins each clip of driveNoRuns with two of moreDriveNoRuns: clip 2 gets entries
            // 4 and 5. It stops at the shorter side, so a drive clip without partners would drop
            // out and leave its event without a line.
            When = IsFree,
            First = () => sound.fieldThrowNoRun = true,
            Topic = Topic.Stroke,
        },
        new()
        {
            [OffTheMark] = Bag(clips.batsmanOffTheMarkGeneric),
            [OffTheMarkWithSingle] = Any(clips.batsmanOffTheMarkSingle),
            [OffTheMarkWithBoundary] = Bag(clips.batsmanOffTheMarkBoundary),
            [OffTheMarkAtOnce] = Bag(clips.batsmanOffTheMarkFirstBall),
            [FirstDot] = If(() => SoundController.dotBallCount == 1, Chance(2, 10, Bag(clips.dotBallFirst))),
            [AnotherDot] = If(() => CONTROLLER.DotInAOver >= 2, Chance(2, 10, Bag(clips.dotBallSecond))),
            [DotInFinalOver] = Bag(clips.dotBallLastOver),
        },
        new()
        {
            When = IsFree,
            [SingleTaken] = Remember(() => sound.isSingleRunCompleted = true, Bag(clips.runCompleted)),
            [TwoTaken] = Bag(clips.twoRuns),
        },
        new()
        {
            When = IsSilent,
            [DiveForTheCrease] = Bag(clips.diveCommentary),
            [HardRunning] = Chance(3, 10, Remember(() => sound.isDiveRunCompleted = true, Bag(clips.runningCommentary))),
        },
        new() { When = () => IsFree() && MayPraiseTheLeave(), [LeftAlone] = Bag(clips.wellLeftBall) },
        new(FoursInARow, Only(clips.hatTrickFours[0]), Any(clips.hatTrickFours)) { When = IsFree },
    ];

    /// <summary>In the order of their events.</summary>
    private string[][] NamedShots =>
    [
        clips.coverDrive, clips.coverSlog, clips.frontDefense, clips.frontPush, clips.helicopter, clips.hook, clips.lateCut,
        clips.legGlance, clips.loftedCover, clips.loftedOnDrive, clips.loftedOffDrive, clips.loftedPull, clips.loftedSquare,
        clips.loftedStraight, clips.loftedSweep, clips.midPush, clips.midWicketSlog, clips.offDrive, clips.onDrive,
        clips.onsidePush, clips.onsideSlog, clips.reverseSweep, clips.squareCut, clips.squarePush, clips.squareSlog,
        clips.straightDrive, clips.straightSlog, clips.loftedThirdMan, clips.backPush, clips.deepMidWicket,
        clips.extraCoverDrive, clips.paddleSweep, clips.SwitchHit, clips.unOrthodoxShot,
    ];

    /// <summary>Three times; then the rest of that over passes without.</summary>
    private bool MayPraiseTheLeave()
    {
        // Asking also counts, so this may be called only when the line can really be spoken; the
        // picker tests IsFree first for that reason.
        if (Over == wellLeftOvers)
        {
            // Nothing is counted in a closed over, so the next over starts from -1 with three
            // praises to give.
            return false;
        }
        (wellLeftOvers, wellLeftInOvers) = wellLeftInOvers < 1 ? (wellLeftOvers, wellLeftInOvers + 1) : (Over, -1);
        // The count goes from -1 to 0 and then to 1; the third call closes the present over and
        // sets it back to -1, yet still answers true. The end of an over does not clear it: two
        // balls left alone in over 3 and one in over 7 close over 7.
        return true;
    }

    /// <summary>
    /// LastBallFour leaves out the last clip of lastBallFourRuns, which FourBeforeNextOver keeps.
    /// WinningShot is divided by the way the match is won: entry 0 for a four, 1 and 2 for a six, 3
    /// onwards for other runs. Winning hits stand in a picker of their own because they are marked
    /// Flush.
    /// </summary>
    private LinePicker[] Boundaries()
    {
        // Kept in variables because events share them: Six and ThirdSix draw from one bag,
        // LongSix, LongSecondSix and LongThirdSix from the other. A bag for each event would not
        // know what the others had drawn.
        var (six, long6) = (Bag(clips.genericSixRuns), Bag(clips.bigSixRuns, forMen: 2));
        return
        [
            new()
            {
                // Boundaries carry the same topic as catches and run-outs, and not that of the
                // stroke which led to them.
                Topic = Topic.Outcome,
                [Four] = Bag(clips.genericFourRuns),
                [OneBounceFour] = Bag(clips.loftedShotFourRuns),
                [FourByes] = Bag(clips.byesBoundary),
                [AnotherFour] = Any(clips.multipleBoundariesFourRuns),
                [LastBallFour] = Any(clips.lastBallFourRuns[..^1]),
                [FourBeforeNextOver] = Any(clips.lastBallFourRuns),
                [FourAfterLongWait] = Bag(clips.afterLongTimeFour),
                [Six] = six,
                [LongSix] = long6,
                [SecondSix] = Bag(clips.BackToBackSixRuns),
                [LongSecondSix] = Chance(3, 14, Only(clips.multipleSixRuns[0]), long6),
                [ThirdSix] = OneOf(six, Any([clips.multipleSixRuns[2], .. clips.anotherSix])),
                [LongThirdSix] = Chance(1, 14, Only(clips.multipleSixRuns[1]), long6),
                [LongFourthSix] = Any([clips.multipleSixes[0], .. clips.fourSixes]),
                [SixthSix] = Any([clips.multipleSixes[1], .. clips.sixSixes]),
                [LastBallSix] = Any(clips.lastBallSixRuns),
                [SixAfterLongWait] = Bag(clips.afterLongTimeSix),
            },
            new()
            {
                How = RemarkTurn.Flush,
                [WinningFour] = Any([clips.WinningShot[0], .. clips.winningFour]),
                [WinningSix] = Any([.. clips.WinningShot[1..3], .. clips.winningSix]),
                [WinningRuns] = Any([.. clips.WinningShot[3..], .. clips.winningRuns]),
            },
        ];
    }
}
