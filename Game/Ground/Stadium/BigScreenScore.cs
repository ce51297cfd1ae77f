namespace Game;

/// <summary>The score on the big screen while nothing else is shown there.</summary>
/// <param name="screen">Its material; others may hang a picture of theirs on it.</param>
/// <param name="usual">What it shows before the match has a score.</param>
public sealed class BigScreenScore(Material screen, Texture? usual) : Component
{
    private (string Club, string Score, string Below) shown;
    private Texture? picture;

    protected override void Step()
    {
        if (GroundPlay.Live is not { } ground || (screen.Texture != usual && screen.Texture != picture))
        {
            return;
        }
        var club = Sides.BattingClub;
        var (needed, left) = (CONTROLLER.TargetToChase - club.currentMatchScores, club.actualOvers * RunRate.BallsOfAnOver - club.currentMatchBalls);
        var now = (
            club.abbrevation, ground.BallEnd.CertainScore,
            CONTROLLER.currentInnings == 1 && needed > 0 ? $"{needed} TO WIN FROM {left}" : $"OVERS {RunRate.Overs(club.currentMatchBalls)}");
        if (now != shown || screen.Texture == usual)
        {
            picture?.Leave();
            (shown, picture) = (now, BoardPaint.Score(now.Item1, now.Item2, now.Item3, ClubColours.Of(CONTROLLER.BattingTeamIndex).Main));
            screen.Texture = picture;
            if (CONTROLLER.isLoadingpage && App.HasWindow)
            {
                // The first one takes longest.
                picture.Prepare();
            }
        }
    }
}
