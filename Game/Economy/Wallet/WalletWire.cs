namespace Game;

/// <summary>How the service calls the things of the wallet.</summary>
/// <param name="Name">In the plain fields of a report.</param>
/// <param name="Code">In its scrambled ones.</param>
/// <param name="Balance">In the reply.</param>
public sealed record WalletWire(string Name, string Code, string Balance)
{
    /// <summary>In the order of <see cref="WalletItem.All"/>.</summary>
    public static readonly IReadOnlyList<WalletWire> All =
    [
        new("gold", "gold", "egold"), new("coins", "c", "ecoin"), new("points", "points", "epoints"),
        new("sdelivery", "sdelivery", "esdelivery"), new("phit", "phit", "ephit"), new("ticket", "ticket", "eticket"),
    ];

    /// <summary>A count as it is sent: plain, scrambled, and the key for that.</summary>
    /// <param name="way">"earned" or "spent".</param>
    public IEnumerable<(string Name, string Value)> Write(string way, int count)
    {
        var key = Dice.ForShow.UpTo(1, 9);
        return
        [
            ($"{way}_{Name}", PlainNumber.Write(count)),
            ($"encrypted_{way[0]}_{Code}", Encryption.encryptPointsSystem(count, key)),
            ($"encrypted_key_{way[0]}_{Code}", PlainNumber.Write(key)),
        ];
    }
}
