namespace Game;

/// <summary>What only a match with levels has on its ground.</summary>
public static class LadderPages
{
    public static MatchPage[] Make(MatchPlay match)
    {
        var strip = new SuperOverScoreboard();
        match.ScoreBoardScript.ModeStrip = strip;
        return
        [
            strip, new SuperOverStartPlay(), new SOLevelSelectionPage(), new SuperOverLevelInfo(), new SuperOverPause(), new SuperOverResult(),
            new SuperOverInstructions(), new SuperVideoPopUp(),
        ];
    }
}
