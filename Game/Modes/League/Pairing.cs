/*
 * Turns the text of a fixture into two club ids and back, so pairings can be stored as short
 * strings such as 0-2.
 */
namespace Game;

/// <summary>Two clubs that meet. A place that nobody has reached yet is -1.</summary>
public readonly record struct Pairing(int First, int Second)
{
    /// <summary>
    /// Text that does not split into exactly two parts gives -1 for both.
    /// </summary>
    public static Pairing Read(string text) =>
        text.Split('-') is [var first, var second] ? new(ReadClub(first), ReadClub(second)) : new(-1, -1);

    public static Pairing[] ReadAll(IEnumerable<string> texts) => [.. texts.Select(Read)];

    public bool Has(int club) => First == club || Second == club;

    /// <summary>
    /// A club outside the pairing gets First, so ask Has beforehand.
    /// </summary>
    public int Other(int club) => First == club ? Second : First;

    public override string ToString() => $"{WriteClub(First)}-{WriteClub(Second)}";

    private static int ReadClub(string text) => PlainNumber.ReadInt(text) ?? -1;

    private static string WriteClub(int club) => club < 0 ? "" : PlainNumber.Write(club);
}
