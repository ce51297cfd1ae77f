namespace Game;

/// <summary>Hints, of which loading screens show one at a time.</summary>
public sealed class Tips
{
    public Tip[] General = [];

    public static Tips Read() => JSONReader.Read<Tips>(Assets.Read<string>("Texts/Tips"), "the list of tips") ?? new();

    /// <summary>Any of them; no draw of the match is used up for it.</summary>
    public string Any() => General.Length == 0 ? "" : Dice.ForShow.OneOf(General).Value;
}

public sealed class Tip
{
    public string Value = "";
}
