/*
 * Packs the score of a ball into one text and unpacks it again, so that both machines count the
 * ball alike. On the batting player's machine MP_GroundController.ChooseReport writes it and sends
 * it through ToldBall.Tell, which adds the ball's number and step. On the other one TakeOver reads
 * the last such text and reports the ball from it, while ChooseFacts and GetStrikerZPos answer
 * from it until the next ball.
 */
namespace Game;

/// <summary>How the batting player's machine scores a ball.</summary>
/// <param name="StrikerWhenCaught">Where he stood along the pitch.</param>
public sealed record ToldResult(BallReport Report, BallFacts Facts, bool IsOverStepped, float StrikerWhenCaught)
{
    /// <summary>
    /// The key validBall is how MP_GroundController finds the result among all that was told of the
    /// ball, so its row has to be written for a ball that is not legal too. The report is read by
    /// position and the facts by name: a new value needs a row in the writer and a place in the
    /// reader, or it does not reach the other machine.
    /// </summary>
    public static RoomForm<ToldResult> Form { get; } = new(
        RoomProperty.validBall,
        static told =>
        [
            RoomProperty.validBall.Is(told.Report.IsLegal), RoomProperty.canCountBall.Is(told.Report.IsFaced), RoomProperty.runsScored.Is(told.Report.Runs),
            RoomProperty.extraRun.Is(told.Report.Extras), RoomProperty.wicketType.Is(told.Report.Wicket), RoomProperty.catcherID.Is(told.Report.Catcher),
            RoomProperty.batsmanOut.Is(told.Report.Out), RoomProperty.isBoundary.Is(told.Report.IsBoundary),
            RoomProperty.isOverStepped.Is(told.IsOverStepped), RoomProperty.BatsmanZPos.Is(told.StrikerWhenCaught),
            RoomProperty.isMissedByKeeper.Is(told.Facts.IsMissedByKeeper), RoomProperty.hasByes.Is(told.Facts.HasByes),
            RoomProperty.isBeaten.Is(told.Facts.IsBeaten), RoomProperty.wentToSlips.Is(told.Facts.WentToSlips),
            RoomProperty.hasDirectHit.Is(told.Facts.HasDirectHit), RoomProperty.directHitRanOut.Is(told.Facts.DirectHitRanOut),
            RoomProperty.fielder.Is(told.Facts.Fielder), RoomProperty.isThrownToKeeper.Is(told.Facts.IsThrownToKeeper),
            RoomProperty.isRightHanded.Is(told.Facts.IsRightHanded), RoomProperty.timing.Is(told.Facts.Timing),
        ],
        static text => new(
            new(
                RoomProperty.validBall.Of(text), RoomProperty.canCountBall.Of(text), RoomProperty.runsScored.Of(text), RoomProperty.extraRun.Of(text),
                RoomProperty.wicketType.Of(text), RoomProperty.catcherID.Of(text), RoomProperty.batsmanOut.Of(text), RoomProperty.isBoundary.Of(text)),
            new()
            {
                IsMissedByKeeper = RoomProperty.isMissedByKeeper.Of(text),
                HasByes = RoomProperty.hasByes.Of(text),
                IsBeaten = RoomProperty.isBeaten.Of(text),
                WentToSlips = RoomProperty.wentToSlips.Of(text),
                HasDirectHit = RoomProperty.hasDirectHit.Of(text),
                DirectHitRanOut = RoomProperty.directHitRanOut.Of(text),
                Fielder = RoomProperty.fielder.Of(text),
                IsThrownToKeeper = RoomProperty.isThrownToKeeper.Of(text),
                IsRightHanded = RoomProperty.isRightHanded.Of(text),
                Timing = RoomProperty.timing.Of(text),
            },
            RoomProperty.isOverStepped.Of(text), RoomProperty.BatsmanZPos.Of(text)));
}
