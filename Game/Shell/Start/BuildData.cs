/*
 * Fills the build-dependent fields of CONTROLLER from the address table of the build settings.
 * Write reads BuildType and isOnlineURL, so both must be set before it runs.
 */
namespace Game;

/// <summary>Tells the game which build it is, and the addresses that the build's settings give; without one a link leads nowhere.</summary>
public static class BuildData
{
    public const string VersionString = "VERSION: 2.2";
    public const string AppName = "TARVO CRICKET";

    public static string GooglePlayAppURL = "";

    public static void Write()
    {
        // Every build type except INTERNATIONAL counts as home.
        var isHome = CONTROLLER.BuildType != CONTROLLER.BUILDTYPES.INTERNATIONAL;
        (CONTROLLER.TargetPlatform, CONTROLLER.STORE) = ("android", "googleplay");
        CONTROLLER.MultiplayerCountryCode = isHome ? "A-" : "I-";
        GooglePlayAppURL = Address(isHome ? "StoreHome" : "StoreInternational");
        CONTROLLER.PrivacyPolicyURL = Address("PrivacyPolicy");
        CONTROLLER.CollectionStatement = Address("CollectionStatement");
        CONTROLLER.TermsCondtURL = Address("Terms");

        // The names are put together: online and home give "LiveHome", hence "LiveHomeService" for
        // the base address.
        var servers = (CONTROLLER.isOnlineURL ? "Live" : "Test") + (isHome ? "Home" : "International");
        CONTROLLER.PHPBaseURL = Address(servers + "Service");
        CONTROLLER.GameSettingsJsonURL = Address(servers + "GameSettings");
        CONTROLLER.ContestURL = Address(servers + "Contest");
    }

    /// <summary>
    /// An unknown name gives an empty text instead of null, so callers can test its Length to hide
    /// a link.
    /// </summary>
    public static string Address(string name) => BuildSettings.Current.Addresses.GetValueOrDefault(name) ?? "";
}
