namespace Game;

/// <summary>What the service knows of one player.</summary>
internal sealed class Account
{
    private const int MostReports = 1000;

    public string Id = "", Device = "", Email = "", Name = "", FirstName = "", LastName = "", Picture = "";

    /// <summary>Empty for a guest.</summary>
    public string Password = "";

    /// <summary>One that was sent to him, and until when it opens the account beside his own.</summary>
    public string SentPassword = "";
    public DateTime SentPasswordEnds;

    /// <summary>In the order of <see cref="WalletItem.All"/>.</summary>
    public int[] Balances = [0, 0, 0, 0, 0, 1];

    /// <summary>The last reports that have been counted, the newest last. A machine may send one again after another had weeks of play.</summary>
    public List<string> Reports = [];

    /// <summary>Texts that the game hands over and gets back unchanged, by their names.</summary>
    public Dictionary<string, string> Kept = [];

    /// <summary>Master ids of the players whom he may put into his eleven.</summary>
    public List<int> Men = [], Women = [];
    public List<Score> Scores = [];

    /// <summary>His best challenge of sixes.</summary>
    public int BucketPoints;
    public Deal Daily = new(), Combo = new();

    /// <summary>His last votes for the theme of a day.</summary>
    public List<Vote> Votes = [];

    public bool IsGuest => Password.Length == 0;

    /// <summary>Counts a report once, however often it comes.</summary>
    /// <returns>False where it has been counted before.</returns>
    public bool Count(string report, IReadOnlyList<(int Earned, int Spent)> counts)
    {
        if (Reports.Contains(report))
        {
            return false;
        }
        for (var item = 0; item < Balances.Length; item++)
        {
            Balances[item] = (int)Math.Clamp((long)Balances[item] + counts[item].Earned - counts[item].Spent, 0, int.MaxValue);
        }
        Reports.Add(report);
        Reports.RemoveRange(0, Math.Max(0, Reports.Count - MostReports));
        return true;
    }

    /// <summary>The service gives him something; he hears of it with his next balance.</summary>
    public void Pay(WalletItem item, int amount)
    {
        var place = WalletItem.All.ToList().IndexOf(item);
        Balances[place] = (int)Math.Min((long)Balances[place] + amount, int.MaxValue);
    }

    /// <summary>Points that were made for a club on a day.</summary>
    public sealed class Score
    {
        public DateTime Day;
        public int League, Club, Points;
    }

    public sealed class Vote
    {
        public DateTime Day;
        public int Theme;
    }

    /// <summary>Cards that he is offered for a day.</summary>
    public sealed class Deal
    {
        public DateTime Day;
        public List<Card> Cards = [];
        public int Videos;
        public bool IsBought;
    }

    public sealed class Card
    {
        public int Mid, Pid, Cost, Videos;
        public bool IsMale, IsBought;

        /// <summary>The machine on which he bought it.</summary>
        public string Buyer = "";
    }
}
