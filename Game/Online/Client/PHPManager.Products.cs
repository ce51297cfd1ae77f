namespace Game;

/// <summary>The store's prices come from the service, and it hears what was bought for gold.</summary>
public sealed partial class PHPManager
{
    /// <summary>Prices that it does not name stay as they are.</summary>
    public Request GetProducts() => ServiceLink.Ask(new("productlist", "gp_list", ("action", "getproduct")), reply =>
    {
        if (reply.IsSuccess && reply.Find("products") is { ValueKind: System.Text.Json.JsonValueKind.Object } products)
        {
            StoreGoods.Update(products);
        }
    });

    public Request UpdateStatusToServerForLocalPurchase(string productId, string purchaseDetails) => ServiceLink.Ask(new(
        "productpurchase", "productpurchase", CONTROLLER.ud_uID.Length > 0 ? Uid : ("did", CONTROLLER.DeviceID),
        ("pid", productId), ("pdet", purchaseDetails)));
}
