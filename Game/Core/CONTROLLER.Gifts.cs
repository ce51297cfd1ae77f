/*
 * Turns the tables into the amounts that are charged and paid. Entry picks the cell for the
 * difficulty and overs chosen at that moment, Times scales it by the fee or reward factor, and
 * Draw first rolls between two tables. As the choice is shared state, the same method returns
 * another amount once the player changes it.
 */
namespace Game;

/// <summary>What matches cost and bring, by difficulty (rows) and overs (columns).</summary>
public static partial class CONTROLLER
{
    // Times what the tables say.
    private const float FeeFactor = .9f;
    private const float RewardFactor = 1.1f;

    /// <summary>Single matches, in coins.</summary>
    public static class QPGift
    {
        public static readonly int[,] fee = { { 800, 2000, 4000, 8000 }, { 1000, 2500, 5000, 10000 }, { 1200, 3000, 6000, 12000 } };
        /// <summary>
        /// Each cell is twice the fee in the same place. After the factors, the first one costs 720
        /// and brings 1760.
        /// </summary>
        public static readonly int[,] c_reward = { { 1600, 4000, 8000, 16000 }, { 2000, 5000, 10000, 20000 }, { 2400, 6000, 12000, 24000 } };

        public static int GetQPFee() => Amount(fee, FeeFactor);

        public static int RewardCoins() => Amount(c_reward, RewardFactor);
    }

    /// <summary>Leagues: coins for the entry and each match won, gold for rivals and the matches that decide.</summary>
    public static class TournamentGift
    {
        public static readonly int[] entryFee = [12000, 30000, 60000, 120000];
        public static readonly int[,] leagueReward = { { 800, 2000, 4000, 8000 }, { 1000, 2500, 5000, 10000 }, { 1200, 3000, 6000, 12000 } };
        /// <summary>
        /// Every least table needs the shape of its most table and no cell above the matching one
        /// there, since Draw takes both bounds from the same place.
        /// </summary>
        public static readonly int[,] semiLostMinGold = { { 10, 20, 45, 80 }, { 10, 25, 55, 100 }, { 15, 30, 65, 120 } };
        public static readonly int[,] semiLostMaxGold = { { 15, 40, 70, 120 }, { 20, 50, 90, 150 }, { 25, 60, 105, 180 } };
        public static readonly int[,] finalLostMinGold = { { 15, 30, 68, 120 }, { 15, 38, 83, 150 }, { 23, 45, 98, 180 } };
        public static readonly int[,] finalLostMaxGold = { { 23, 60, 105, 180 }, { 30, 75, 135, 225 }, { 38, 90, 158, 270 } };
        public static readonly int[,] finalWonMinGold = { { 30, 60, 136, 240 }, { 30, 76, 166, 300 }, { 46, 90, 196, 360 } };
        public static readonly int[,] finalWonMaxGold = { { 46, 120, 210, 360 }, { 60, 150, 270, 450 }, { 76, 180, 316, 540 } };
        public static readonly int[,] rivalsReward = { { 2, 4, 9, 16 }, { 2, 5, 11, 20 }, { 3, 6, 13, 24 } };

        /// <summary>
        /// Depends on the overs passed in, not on the selected ones, and not on difficulty: index 1
        /// gives 30000 times .9, which is 27000.
        /// </summary>
        public static int GetEntryFee(int overs) => Times(entryFee[overs], FeeFactor);

        public static int RewardCoins() => Amount(leagueReward, RewardFactor);

        /// <summary>The least that a won final brings.</summary>
        public static int getFinalRewardGold() => Amount(finalWonMinGold, RewardFactor);

        /// <summary>For each match against a rival, and for each of the player's own eleven.</summary>
        public static int RewardsGold() =>
            MatchMode.Now.HasOwnEleven || (MatchMode.Now.HasLeague && isRival) ? Amount(rivalsReward, RewardFactor) : 0;

        /// <summary>
        /// Rolls anew on each call, so whoever both shows and pays the amount has to keep the
        /// result.
        /// </summary>
        public static int SemiLostGold() => Draw(semiLostMinGold, semiLostMaxGold);

        public static int FinalLostGold() => Draw(finalLostMinGold, finalLostMaxGold);

        public static int FinalWonGold() => Draw(finalWonMinGold, finalWonMaxGold);

        /// <summary>
        /// The roll comes before the factor: with bounds of 10 and 15, a roll of 15 pays 16.
        /// </summary>
        private static int Draw(int[,] least, int[,] most) => Times(Dice.UpTo(Entry(least), Entry(most)), RewardFactor);
    }

    private static int Amount(int[,] grid, float factor) => Times(Entry(grid), factor);

    /// <summary>
    /// All grids have three rows and four columns; an index beyond them throws.
    /// </summary>
    private static int Entry(int[,] grid) => grid[GetDifficultyIndex(), oversSelectedIndex];

    /// <summary>
    /// Cuts off the fraction, so small rewards gain nothing from the factor: 9 becomes 9.9 and
    /// stays 9, while 16 becomes 17.6 and pays 17.
    /// </summary>
    private static int Times(int amount, float factor) => (int)(amount * factor);
}
