namespace Game;

/// <summary>What a player reads of a match that was not played to its end.</summary>
public static class EarlyEnd
{
    /// <param name="status">"win", "lost", or "none" where nobody has won.</param>
    public static string Tell(string status, EndReason reason) => (status, reason) switch
    {
        ("win", EndReason.Extras) => "OPPONENT WAS DISCONNECTED DUE TO BOWLING TOO MANY EXTRAS",
        ("win", _) => "As the opponent has disconnected, you've won the match",
        ("lost", EndReason.Extras) => "YOU WERE DISCONNECTED DUE TO BOWLING TOO MANY EXTRAS",
        ("lost", EndReason.Idle) => "YOU LOST THE MATCH DUE TO NO INPUT",
        ("lost", EndReason.Interruptions) => "YOU WERE DISCONNECTED DUE TO REPEATED INTERRUPTIONS",
        ("lost", _) => "You lost the match due to disconnection",
        (_, EndReason.Apart) => "The two games did not agree any more",
        _ => "The line between you was interrupted",
    };
}
