using System.Text.Json;

namespace Game;

/// <summary>Something that the store sells for gold.</summary>
/// <param name="Wish">What the player wanted to do where his gold does not reach.</param>
/// <param name="Name">As the question before the purchase names it, without its amount.</param>
/// <param name="Event">What the statistics hear.</param>
/// <param name="Give">Hands it over.</param>
public sealed record STOREDATAS(string Wish, string Name, string DescriptionText, string Event, Action<STOREDATAS> Give)
{
    /// <summary>Coins or boosters; 0 for an effect.</summary>
    public int ContentAmount { get; private set; }

    /// <summary>In gold. Only whole gold is charged.</summary>
    public float priceValue { get; private set; }

    /// <summary>An offer that stands beside it; empty for none.</summary>
    public string bonusStr { get; private set; } = "";

    public string productID { get; private set; } = "";

    /// <summary>For things that nobody needs twice.</summary>
    public Func<bool> IsOwned { get; init; } = () => false;

    /// <summary>How the service is told of an effect.</summary>
    public string EffectCode { get; init; } = "";

    /// <summary>What the service hears of a purchase.</summary>
    public string Detail => EffectCode.Length > 0 ? EffectCode : $"{ContentAmount} for {PlainNumber.Write(priceValue)}";

    public int Price => (int)priceValue;

    public string Question => $"Buy {(ContentAmount > 0 ? $"{CONTROLLER.NumberSystem(ContentAmount)} " : "")}{Name}?";

    public bool IsAffordable => CONTROLLER.Gold >= Price;

    public static STOREDATAS Of(string wish, string name, string about, string report, int amount, float price, Action<STOREDATAS> give) =>
        new(wish, name, about, report, give) { ContentAmount = amount, priceValue = price };

    /// <summary>Takes over what the service's list says of it. What makes no sense there changes nothing.</summary>
    public void Update(JsonElement product)
    {
        if (PlainNumber.ReadFloat(Text("price")) is not { } price || price is not (>= 0 and < 1e9f)
            || PlainNumber.ReadInt(Text("gain")) is not { } gain || gain < 0)
        {
            Log.Write($"The store's list gives no price or amount of {Name}.");
            return;
        }
        priceValue = price;
        ContentAmount = gain;
        productID = Text("product_id");
        bonusStr = Text("offer_text");

        string Text(string field) => Request.Line(product, field);
    }
}
