/*
 * Stores texts from the game in the account's Kept under fixed names and hands them back unread.
 * Keep builds the answers that store and Give those that return, so a name in Kept must be the
 * same in both. Answer.For finds the account and saves it after each of them.
 */
using System.Text.Json.Nodes;

namespace Game;

/// <summary>Keeps a copy of what the players have reached, so that it follows them.</summary>
internal static class ProgressDesk
{
    public static readonly Answer[] Answers =
    [
        Keep("update_achievements", "update_achievements", "achievements"),
        Keep("update_home_club", "update_home_club", "tarvo", "wtarvo"),
        Keep("update_sfxdata", "update_sfxdata", "sfxdata"),
        Keep("update_ultimate", "updatezezodadu11", "ultimate"),
        Give("get_achievements", "get_achievements", ("achievements", "achievements")),
        Give("get_home_club", "get_home_club", ("tarvo", "tarvo"), ("wtarvo", "wtarvo")),
        Give("get_sfxdata", "get_sfxdata", ("sfxdata", "sfx_data")),
        Give("get_ultimate", "getzezodadu11", ("ultimate", "ultimate")),
        Answer.For("player/unlocked", "unlocked_players", (account, _) =>
        {
            // An account may ask for its players before it has any. Those drawn here are saved
            // with the reply, so the next call returns the same ones, as in 12p7p30.
            FirstPlayers.Give(account);
            return Answer.Success(("m_ul", string.Join('p', account.Men)), ("w_ul", string.Join('p', account.Women)));
        }),
    ];

    private static Answer Keep(string path, string root, params string[] fields) => Answer.For(path, root, (account, form) =>
    {
        foreach (var field in fields)
        {
            // A field missing from the form is stored as empty and wipes the old text, so both
            // clubs must be sent together.
            account.Kept[field] = form[field];
        }
        return Answer.Status("1");
    });

    /// <summary>Whoever has handed over nothing yet gets empty texts back.</summary>
    private static Answer Give(string path, string root, params (string Kept, string Field)[] fields) => Answer.For(path, root, (account, _) =>
        Answer.Success([.. fields.Select(each => (each.Field, (JsonNode?)account.Kept.GetValueOrDefault(each.Kept, "")))]));
}
