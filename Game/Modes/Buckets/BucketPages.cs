namespace Game;

/// <summary>What only the challenge of sixes has on its ground.</summary>
public static class BucketPages
{
    public static MatchPage[] Make(MatchPlay match)
    {
        var strip = new CrispScoreBoard();
        match.ScoreBoardScript.ModeStrip = strip;
        return [strip, new CrispLivesTween(), new CrispGamePause(), new CrispGameOver()];
    }
}
