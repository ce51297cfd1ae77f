using System.Globalization;

namespace Game;

/// <summary>What a club has reached in its league. Overs count their balls as sixths.</summary>
public sealed record PointsRow(int Played, int Won, int Lost, int Tied, int Points, int Scored, float OversFaced, int Conceded, float OversBowled)
{
    private const int PointsWin = 2, PointsDraw = 1;

    public static readonly PointsRow Empty = new(0, 0, 0, 0, 0, 0, 0, 0, 0);

    /// <summary>With its sign, as the table shows it.</summary>
    public string NetRunRate => Rate switch
    {
        > 0 and var rate => "+" + Written(rate),
        < 0 and var rate => Written(rate),
        _ => "0",
    };

    private float Rate => OversFaced > 0 && OversBowled > 0 ? Scored / OversFaced - Conceded / OversBowled : 0;

    /// <summary>A row as it is stored, or null where the text is none.</summary>
    public static PointsRow? Read(string text)
    {
        var fields = text.Split('&');
        var whole = Array.ConvertAll(fields, PlainNumber.ReadInt);
        return fields.Length == 11 && whole is [{ } played, { } won, { } lost, { } tied, _, { } points, _, { } scored, _, { } conceded, _]
            && PlainNumber.ReadFloat(fields[8]) is { } faced && PlainNumber.ReadFloat(fields[10]) is { } bowled
            ? new(played, won, lost, tied, points, scored, faced, conceded, bowled)
            : null;
    }

    /// <summary>The row after one more match.</summary>
    public PointsRow With(int scored, float faced, int conceded, float bowled)
    {
        var (won, lost, tied) = (scored > conceded ? 1 : 0, scored < conceded ? 1 : 0, scored == conceded ? 1 : 0);
        return new(
            Played + 1, Won + won, Lost + lost, Tied + tied, Points + won * PointsWin + tied * PointsDraw,
            Scored + scored, OversFaced + faced, Conceded + conceded, OversBowled + bowled);
    }

    /// <summary>More points rank above fewer, then the better run rate as the table shows it.</summary>
    public bool IsAbove(PointsRow other) =>
        (Points, PlainNumber.ReadFloat(NetRunRate) ?? 0).CompareTo((other.Points, PlainNumber.ReadFloat(other.NetRunRate) ?? 0)) > 0;

    public override string ToString() => string.Join(
        '&', Played, Won, Lost, Tied, 0, Points, NetRunRate, Scored, PlainNumber.Write(OversFaced), Conceded, PlainNumber.Write(OversBowled));

    private static string Written(float rate) => rate.ToString("0.000", CultureInfo.InvariantCulture);
}
