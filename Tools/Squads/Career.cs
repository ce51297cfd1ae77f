/*
 * Derives matches from age, then innings, runs and wickets from matches and skill, so that the
 * figures fit each other. Rookie.Fill must run first, as it sets the skills and Pe read here.
 */
using Engine;

namespace Tools.Squads;

/// <summary>Gives a player the figures that his age, role and skills would have brought him.</summary>
internal static class Career
{
    /// <returns>The seasons played.</returns>
    public static int Fill(Rookie player)
    {
        var (skill, bio) = (player.Detail, player.Bio);
        // Age 25 less a draw of 20 gives 5 seasons; a player with Pe set has at least one.
        var seasons = Math.Clamp(player.Age - Dice.UpTo(19, 22), skill.Pe ? 1 : 0, 14);
        var matches = seasons * Dice.UpTo(8, 13);
        bio.Highscore = "0";
        (bio.Fifties, bio.Hundreds) = (0, 0);
        if (matches == 0)
        {
            return 0;
        }
        FillBatting();
        if (skill.BowlAvg is { } bowling)
        {
            bio.BowlInnings = matches * (player.Role == "BOW" ? 95 : 80) / 100;
            // 40 matches give a BOW 38 innings, and a skill of 70 then 38 * 70 / 58 = 45 wickets.
            bio.Wickets = (int)(bio.BowlInnings * bowling / 58);
            bio.FiveWI = bio.Wickets / Dice.UpTo(45, 80);
        }
        return seasons;

        void FillBatting()
        {
            bio.BatInnings = Math.Max(1, matches * (player.Role == "BOW" ? 45 : 93) / 100);
            var outs = Math.Max(1, bio.BatInnings * (player.Role == "BOW" ? 65 : 88) / 100);
            var average = Math.Max(4, (skill.BatAvg - 22) * .56f + Dice.Real(-3, 3));
            bio.Runs = (int)(outs * average);
            bio.Hundreds = skill.BatAvg > 66 ? (int)(bio.BatInnings * (average - 20) / 600) : 0;
            bio.Fifties = (int)(bio.BatInnings * Math.Max(0, average - 11) / 130);
            var best = bio.Hundreds > 0 ? Dice.UpTo(101, 128) : bio.Fifties > 0 ? Dice.UpTo(56, 97) : Dice.UpTo((int)average, 46);
            // The best innings is drawn to fit the fifties and hundreds, but cannot exceed all his
            // runs.
            bio.Highscore = $"{Math.Min(best, bio.Runs)}";
            bio.Ave = MathF.Round((float)bio.Runs / outs, 2);
        }
    }
}
