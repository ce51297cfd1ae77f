/*
 * Makes one player from a role code, a sex and a homeland. Role, kind and age are settled on
 * construction; Fill then draws the rest and writes it to both Detail and Bio, so that name,
 * number and bowling arm agree. Career.Fill and Biographer.Write build on the result.
 */
using Engine;
using Game;

namespace Tools.Squads;

/// <summary>A player in the making: his documents grow together, so that they agree.</summary>
internal sealed class Rookie(string role, bool isMan, Homeland homeland)
{
    private static readonly string[] months =
        ["January", "February", "March", "April", "May", "June", "July", "August", "September", "October", "November", "December"];

    /// <summary>
    /// BOW2 becomes BOW with Kind 2, while WKB stays as it is with no Kind, which marks a player
    /// who does not bowl.
    /// </summary>
    public string Role { get; } = role.TrimEnd('0', '1', '2', '3');

    public int? Kind { get; } = char.IsDigit(role[^1]) ? role[^1] - '0' : null;

    public bool IsMan => isMan;

    public Homeland Homeland => homeland;

    public int Age { get; } = Dice.UpTo(18, 37);

    public PlayerDetail Detail { get; } = new();

    public BioData Bio { get; } = new();

    /// <summary>Most and least batting skill of the role.</summary>
    public (int Least, int Most) BattingRange => Role switch { "BAT" => (62, 82), "A-R" => (52, 68), "WKB" => (56, 72), "WK" => (50, 58), _ => (31, 46) };

    public static (int Least, int Most) BowlingRange(string role) => role == "BOW" ? (60, 80) : (50, 68);

    public void Fill(int place, int pid, string name, int number)
    {
        var isLeft = Dice.Below(0, 10) < 3;
        var bowlsLeft = Kind is not null && Dice.Below(0, 10) < 3;
        Detail.Name = name;
        Detail.Pid = pid;
        Detail.Id = place;
        // Places 0 to 10 are the eleven, and Career.Fill gives these at least one season.
        Detail.Pe = place < 11;
        (Detail.BatAvg, Detail.IsBowler) = (Between(BattingRange), Kind is not null);
        if (Kind is { } kind)
        {
            (Detail.BowlAvg, Detail.BowlType, Detail.BowlHand) = (Between(BowlingRange(Role)), kind, bowlsLeft ? "L" : "R");
        }
        FillLooks();
        Bio.Pid = pid;
        Bio.Name = name;
        Bio.PRoll = Role;
        Bio.JNo = number;
        Bio.PStyleBat = isLeft ? "L" : "R";
        Bio.PStyleBowl = Kind is null ? "" : (bowlsLeft ? "LEFT ARM " : "RIGHT ARM ") + Kind switch
        {
            0 => "FAST",
            1 => bowlsLeft ? "ORTHODOX" : "OFF SPIN",
            2 => bowlsLeft ? "WRIST SPIN" : "LEG SPIN",
            _ => "MEDIUM FAST",
        };
        // Days stop at 28 so that they exist in every month; age 25 gives the year 2001.
        Bio.DOB = $"{Dice.UpTo(1, 28)} {months[Dice.Below(0, 12)]} {2026 - Age}";
        Bio.Country = homeland.Name;
    }

    private static int Between((int Least, int Most) range) => Dice.UpTo(range.Least, range.Most);

    /// <summary>
    /// Each position is equally likely, so repeated entries act as weights.
    /// </summary>
    private static T Any<T>(T[] choices) => choices[Dice.Below(0, choices.Length)];

    private void FillLooks()
    {
        // Drawn once, so that hair, beard and eyebrows match.
        var colour = Any(isMan ? homeland.Hair.Men : homeland.Hair.Women);
        Detail.Hd = Dice.Below(0, 8);
        (Detail.Hr, Detail.Hrc) = (Any<int>(isMan ? [0, 1, 1, 2, 2, 3, 3, 4, 5, 6] : [3, 4, 5, 6, 6, 7, 7, 7, 8, 8]), colour);
        if (isMan)
        {
            (Detail.Bm, Detail.Bmc) = (Any<int>([0, 0, 1, 1, 2, 3]), colour);
        }
        (Detail.Ibro, Detail.Ibroc, Detail.Ib) = (Dice.UpTo(1, 4), colour, Any(homeland.Eyes));
        // The women's tones end at 10, so a darker draw is lowered to it.
        Detail.Sk = Math.Min(Dice.UpTo(homeland.Skin.From, homeland.Skin.To), isMan ? 11 : 10);
        Detail.Cap = Dice.Below(0, 3) == 0 ? 0 : 1;
        // Counted in hundredths: a man with 4 drawn and Kind 0 has 96 + 4 + 3 = 103, stored as
        // 1.03.
        var height = (isMan ? 96 : 91) + Dice.UpTo(0, 6) + (Kind == 0 ? 3 : 0);
        Detail.Ht = height / 100f;
    }
}
