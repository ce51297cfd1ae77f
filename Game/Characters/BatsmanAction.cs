namespace Game;

/// <summary>What a batsman does by himself, step by step.</summary>
public enum BatsmanAction
{
    None = -1,
    SlowDown = 1,
    TurnOnTheSpot,
    Run,
    GoBeside,
    TurnBack,
    Stroke = 7,
    RunOn,
}
