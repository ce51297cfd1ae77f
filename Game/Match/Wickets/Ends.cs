namespace Game;

/// <summary>Who stands at which end, by their places in the side.</summary>
public readonly record struct Ends(int Striker, int NonStriker)
{
    /// <summary>After a wicket, with the new batsman in.</summary>
    /// <param name="strikerWhenCaught">Where the striker stood along the pitch: at 0 or below the batsmen had crossed.</param>
    public Ends After(ScoredBall ball, int newcomer, float strikerWhenCaught)
    {
        var survivor = ball.Out == Striker ? NonStriker : Striker;
        return ball.WicketType switch
        {
            WicketType.RunOut => ball.Catcher switch
            {
                NewcomersEnd.Strikers => new Ends(newcomer, survivor),
                NewcomersEnd.Bowlers => new Ends(survivor, newcomer),
                _ => this,
            },
            WicketType.Caught => strikerWhenCaught > 0 ? new Ends(newcomer, NonStriker) : new Ends(NonStriker, newcomer),
            _ => ball.Out == Striker ? new Ends(newcomer, NonStriker) : new Ends(Striker, newcomer),
        };
    }
}
