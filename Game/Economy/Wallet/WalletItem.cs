using System.Buffers.Binary;

namespace Game;

/// <summary>One kind of thing in the player's wallet: how much he holds, and what came and went since the service last took note.</summary>
public sealed record WalletItem(string Key, WalletItem.Count Held, WalletItem.Count Earned, WalletItem.Count Spent)
{
    public static readonly WalletItem
        Gold = new("G", () => ref CONTROLLER.Gold, () => ref CONTROLLER.earnedGold, () => ref CONTROLLER.spendGold),
        Coins = new("C", () => ref CONTROLLER.Coins, () => ref CONTROLLER.earnedCoins, () => ref CONTROLLER.spendCoins),
        Points = new("X", () => ref CONTROLLER.XPs, () => ref CONTROLLER.earnedXPs, () => ref CONTROLLER.spentXps),
        SpecialDeliveries = new(
            "spdelivery", () => ref CONTROLLER.SpecialDeliveryCount,
            () => ref CONTROLLER.Earned_SpecialDeliveryCount, () => ref CONTROLLER.Spent_SpecialDeliveryCount)
        {
            IsBooster = true,
        },
        PowerHits = new(
            "powerhit", () => ref CONTROLLER.PowerHitCount, () => ref CONTROLLER.Earned_PowerHitCount, () => ref CONTROLLER.Spent_PowerHitCount)
        {
            IsBooster = true,
        },
        Tickets = new("T", () => ref CONTROLLER.Tickets, () => ref CONTROLLER.earnedTickets, () => ref CONTROLLER.spendTickets);

    /// <summary>In the order in which the service is told of them.</summary>
    public static readonly IReadOnlyList<WalletItem> All = [Gold, Coins, Points, SpecialDeliveries, PowerHits, Tickets];

    public delegate ref int Count();

    /// <summary>Boosters are kept as plain numbers, all else is sealed.</summary>
    public bool IsBooster { get; private init; }

    /// <summary>The service has taken note of all that came and went.</summary>
    public bool IsTold => (Earned(), Spent()) == (0, 0);

    private (string Key, Count Count)[] Stored => [("ENCX" + Key, Held), ("ENCXE" + Key, Earned), ("ENCXS" + Key, Spent)];

    /// <summary>Nobody can owe anything, and nobody earns or pays less than nothing.</summary>
    /// <param name="type"><see cref="Wallet.Earn"/> or <see cref="Wallet.Spend"/>.</param>
    public void Revise(int type, int amount)
    {
        if (amount < 0)
        {
            Log.Write($"The wallet takes no amount of {amount}.");
        }
        else if (type == Wallet.Earn)
        {
            Held() = Amount((long)Held() + amount);
            Earned() = Amount((long)Earned() + amount);
        }
        else if (type == Wallet.Spend)
        {
            Held() = Amount((long)Held() - amount);
            Spent() = Amount((long)Spent() + amount);
        }
    }

    /// <summary>The service has taken note of a part of what came and went; the rest comes on top of the balance that it gives.</summary>
    public void Settle(int balance, (int Earned, int Spent) told)
    {
        Earned() = Amount((long)Earned() - told.Earned);
        Spent() = Amount((long)Spent() - told.Spent);
        Held() = Amount((long)balance + Earned() - Spent());
    }

    /// <summary>Everybody begins with a ticket and nothing else.</summary>
    internal void Begin() => (Held(), Earned(), Spent()) = (this == Tickets ? 1 : 0, 0, 0);

    internal void Save()
    {
        foreach (var (key, count) in Stored)
        {
            if (IsBooster)
            {
                Preferences.Set(key, count());
            }
            else
            {
                Preferences.Set(key, Seal(count()));
            }
        }
    }

    internal void Load()
    {
        foreach (var (key, count) in Stored)
        {
            count() = IsBooster ? Preferences.Get(key, 0) : Open(key);
        }
    }

    private static int Amount(long value) => (int)Math.Clamp(value, 0, int.MaxValue);

    private static string Seal(int value)
    {
        Span<byte> bytes = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, value);
        return SealedText.Seal(bytes);
    }

    /// <summary>Earlier versions sealed the digits; four of them would be a balance beyond 800 million.</summary>
    private static int Open(string key) => SealedText.OpenBytes(Preferences.Get(key, "")) switch
    {
        null => 0,
        { } digits when digits.All(each => char.IsAsciiDigit((char)each)) => PlainNumber.ReadInt(string.Concat(digits.Select(each => (char)each))) ?? 0,
        { Length: sizeof(int) } bytes => BinaryPrimitives.ReadInt32LittleEndian(bytes),
        _ => 0,
    };
}
