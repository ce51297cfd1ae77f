/*
 * Offers the links to the legal pages. A link without an address is hidden, save the terms, which
 * then show ShortTerms in a popup.
 */
namespace Game;

/// <summary>What the player agrees to. A build without addresses says it here.</summary>
internal static class LegalPages
{
    private const string ShortTerms =
        "Your account lies in the game's folder on this computer, and nothing of it goes anywhere else. Delete the folder, and the account is gone.";

    public static Button Terms() => Page.Link("Terms and conditions", Show);

    public static Row All() => new(
        24,
        Page.Link("Privacy policy", () => App.Open(CONTROLLER.PrivacyPolicyURL)).Shown(CONTROLLER.PrivacyPolicyURL.Length > 0),
        Terms(),
        Page.Link("Collection statement", () => App.Open(CONTROLLER.CollectionStatement)).Shown(CONTROLLER.CollectionStatement.Length > 0));

    private static void Show()
    {
        // An empty address is not handed to App.Open at all. One that fails to open is shown in
        // the popup itself, so the player can still read where the terms are.
        if (CONTROLLER.TermsCondtURL.Length == 0 || !App.Open(CONTROLLER.TermsCondtURL))
        {
            PopupHandler.instance!.singleActionPopup.Show(CONTROLLER.TermsCondtURL.Length > 0 ? CONTROLLER.TermsCondtURL : ShortTerms, "OK");
        }
    }
}
