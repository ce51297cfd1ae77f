/*
 * Fills the row beside the tabs and the row of clubs above a list. While players outside the
 * eleven are listed, RoleFilters and ClubFilter give buttons that change that list's
 * UltimateTeamSquad; otherwise Count gives a tally of the eleven for one role. A filter's press
 * runs through Choose to Do, which refreshes the page with the new filter in force.
 */
namespace Game;

/// <summary>What stands beside the tabs: who does what in the eleven, or the ways to shorten a list.</summary>
public sealed partial class UltimateTeamManeger
{
    /// <summary>
    /// Indexed by the number of an UltimateTeamPlayerType, so the order must stay BAT, BWL, A_R,
    /// WK.
    /// </summary>
    private static readonly (string One, string Many, Icon Sign)[] kinds =
        [("Batter", "Batters", Icon.Bat), ("Bowler", "Bowlers", Icon.Ball), ("All-rounder", "All-rounders", Icon.AllRounder), ("Keeper", "Keepers", Icon.Keeper)];

    private Row Count(UltimateTeamPlayerType role)
    {
        var count = Eleven.Players.Count(player => UltimateTeamDataHandler.RoleOf(player) == role);
        var (one, many, _) = kinds[(int)role];
        return new(8, new Text($"{count}", TextStyle.Number), new Text(count == 1 ? one : many, TextStyle.Label, Tone.Text2));
    }

    private IEnumerable<Widget> RoleFilters(UltimateTeamSquad filtered)
    {
        yield return Filter(filtered is { Role: null, Club: null }, filtered.FilterAll, Icon.Squad, "All", filtered.All.Count);
        foreach (var role in Enum.GetValues<UltimateTeamPlayerType>())
        {
            // The number comes from All and not from Shown, so a chosen club does not lower it.
            yield return Filter(
                filtered.Role == role, () => filtered.FilterByRole(role), kinds[(int)role].Sign, kinds[(int)role].Many,
                filtered.All.Count(player => UltimateTeamDataHandler.RoleOf(player) == role));
        }
    }

    /// <summary>Whoever has scrolled sees the first of those he asks for.</summary>
    private void Choose(Action filter)
    {
        Do(filter);
        // Comes after Do, whose Refresh has already brought the cards to the new count.
        cards.Reveal(0);
    }

    private Button Filter(bool isChosen, Action act, Icon sign, string name, int count) => new Button(() => Choose(act), new Row(
        8, sign.Sized(20, isChosen ? Tone.Ink : Tone.Text2), new Text(name, TextStyle.Strong.At(18), isChosen ? Tone.Ink : Tone.Text),
        new Text($"{count}", TextStyle.Strong.At(18), Tone.Text3))
        .At(.5f, .5f))
    { Surface = FilterSkin(isChosen), Padding = 9 }.Size(height: 40).Named(name);

    /// <summary>
    /// The club narrows the list together with a chosen role and does not replace it; FilterAll
    /// clears both.
    /// </summary>
    private Button ClubFilter(UltimateTeamSquad filtered, int club) => new Button(() => Choose(() => filtered.FilterByClub(club)), new Crest(club, 32).At(.5f, .5f))
    { Surface = FilterSkin(filtered.Club == club) }.Size(height: 42).Grow().Named($"Club{club}");

    private static Skin FilterSkin(bool isChosen) => isChosen ? new Skin(Tone.Chalk, Radius: 5, Shadow: 4) : Skin.Row;
}
