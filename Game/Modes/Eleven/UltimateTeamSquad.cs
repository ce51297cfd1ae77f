namespace Game;

/// <summary>A list of players outside the eleven, and what is shown of it: all, those of one role, of one club, or of both.</summary>
/// <param name="players">Who is in it now.</param>
/// <param name="nobody">What is said where it is empty.</param>
public sealed class UltimateTeamSquad(Func<IEnumerable<BioData>> players, string nobody)
{
    private const string NoMatch = "No players match your selection.";

    public UltimateTeamPlayerType? Role { get; private set; }

    public int? Club { get; private set; }

    public IReadOnlyList<BioData> All => [.. players()];

    /// <summary>One role of all clubs comes club by club.</summary>
    public IReadOnlyList<BioData> Shown
    {
        get
        {
            var matches = players()
                .Where(player => (Role is not { } role || UltimateTeamDataHandler.RoleOf(player) == role) && (Club ?? player.Tid) == player.Tid);
            return [.. Role is null ? matches : matches.OrderBy(player => player.Tid)];
        }
    }

    /// <summary>What is said instead of players, or null.</summary>
    public string? Message => Shown.Count > 0 ? null : All.Count > 0 ? NoMatch : nobody;

    public void FilterByRole(UltimateTeamPlayerType role) => Role = role;

    public void FilterByClub(int club) => Club = club;

    public void FilterAll() => (Role, Club) = (null, null);

    /// <summary>Nothing is left to filter when the last player has gone.</summary>
    public void Refresh()
    {
        if (All.Count == 0)
        {
            FilterAll();
        }
    }
}
