namespace Tests;

/// <summary>What the game's own trials find. Asserts for texts and lists cut it off, and what comes once in some hundred runs is not soon seen again.</summary>
internal static class Faults
{
    public static void AssertNone(params IEnumerable<string?> faults)
    {
        var all = string.Join('\n', faults.Where(static fault => fault?.Length > 0));
        Assert.True(all.Length == 0, all);
    }
}
