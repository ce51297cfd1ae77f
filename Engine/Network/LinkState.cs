namespace Engine;

public enum LinkState
{
    /// <summary>Waits for somebody to join.</summary>
    Open,
    Joining,
    Connected,
    Refused,

    /// <summary>One of the two has said goodbye.</summary>
    Left,
}
