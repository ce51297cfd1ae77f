/*
 * Keeps the current player's identity in the static fields of CONTROLLER, with a copy in
 * Preferences. GetProfileData fills the fields from that copy and SaveProfileInfo writes them
 * back. ReadProfile fills them from a service reply but stores only the guest's id, so saving the
 * profile is a separate step. An edited profile goes to the service first and reaches fields and
 * disk only after a successful reply.
 */
namespace Game;

/// <summary>What is known of who plays: here, on the disk and at the service.</summary>
public sealed partial class PHPManager
{
    /// <summary>Keeps who is this machine's guest.</summary>
    private const string KnownGuest = "machinesguest";

    /// <summary>
    /// Keyed by the code of the reply. The same code differs by request: "2" is an unregistered
    /// address for a password, but one already taken for a profile.
    /// </summary>
    private static readonly Dictionary<string, string>
        passwordProblems = new() { ["0"] = "Insufficient/Incorrect Input!", ["2"] = "Please enter a registered email id." },
        profileProblems = new() { ["0"] = "Invalid Inputs", ["2"] = "This email id is in use already." };

    /// <summary>Brings back who played last.</summary>
    public void GetProfileData(bool withSync)
    {
        // SaveProfileInfo always writes this key, even with an empty name, so its presence tells
        // that a profile was saved.
        if (!Preferences.Has("ud_username"))
        {
            ForgetProfile();
            // ForgetProfile leaves LoginBy alone, so it is read here separately.
            CONTROLLER.LoginBy = Preferences.Get("ud_loginby", NotSignedIn);
            return;
        }
        (CONTROLLER.ud_UserName, CONTROLLER.ud_uID) = (Preferences.Get("ud_username", ""), Preferences.Get("ud_uid", ""));
        (CONTROLLER.ud_FirstName, CONTROLLER.ud_LastName) = (Preferences.Get("ud_frstname", ""), Preferences.Get("ud_lastname", ""));
        (CONTROLLER.ud_email, CONTROLLER.ud_ProfileImgURL) = (Preferences.Get("ud_email", ""), Preferences.Get("ud_avatar", ""));
        (CONTROLLER.LoginBy, CONTROLLER.Prev_LoginBy) = (Preferences.Get("ud_loginby", NotSignedIn), Preferences.Get("ud_prevloginby", NotSignedIn));
        Wallet.LoadCoinGoldDatasFromPlayerprefs();
        if (withSync)
        {
            WalletSync.SyncPointsToServer();
        }
        AnalyticsController.Instance.setUserId(CONTROLLER.ud_uID);
    }

    public void SaveProfileInfo()
    {
        var isGuest = CONTROLLER.LoginBy == Guest;
        Preferences.Set("ud_username", CONTROLLER.ud_UserName);
        // Any kind of login but the guest's gets the second value, NotSignedIn included.
        Preferences.Set("ud_signinid", isGuest ? "gu|0000" : "cl|1111");
        Preferences.Set("ud_uid", CONTROLLER.ud_uID);
        Preferences.Set("ud_frstname", CONTROLLER.ud_FirstName);
        Preferences.Set("ud_lastname", CONTROLLER.ud_LastName);
        Preferences.Set("ud_email", CONTROLLER.ud_email);
        Preferences.Set("ud_avatar", CONTROLLER.ud_ProfileImgURL);
        Preferences.Set("ud_loginby", CONTROLLER.LoginBy);
        Preferences.Set("ud_prevloginby", CONTROLLER.Prev_LoginBy);
    }

    /// <param name="typed">What a new player has just told of himself: no service needs to repeat it.</param>
    private static void ReadProfile(Request reply, int kind, (string Name, string Picture)? typed)
    {
        (CONTROLLER.Prev_LoginBy, CONTROLLER.LoginBy, CONTROLLER.ud_uID) = (CONTROLLER.LoginBy, kind, reply.Text("userid"));
        (CONTROLLER.ud_UserName, CONTROLLER.ud_SignInPlatform) = kind == Guest ? ("GUEST", "Guest") : (typed?.Name ?? reply.Line("uname"), "CustomLogin");
        (CONTROLLER.ud_FirstName, CONTROLLER.ud_LastName) = (reply.Line("firstname"), reply.Line("lastname"));
        (CONTROLLER.ud_email, CONTROLLER.ud_ProfileImgURL) = (reply.Text("email"), typed?.Picture ?? reply.Text("imageurl"));
        // A guest's id is remembered. If guest "57" later signs in to an account that also has id
        // "57", the key is emptied, since that id is no longer a guest's; signing in as "80"
        // leaves "57" in place.
        if (kind == Guest || CONTROLLER.ud_uID == Preferences.Get(KnownGuest, ""))
        {
            Preferences.Set(KnownGuest, kind == Guest ? CONTROLLER.ud_uID : "");
        }
    }

    /// <summary>
    /// Clears memory only: what Preferences holds, the guest's id included, stays.
    /// </summary>
    private static void ForgetProfile()
    {
        CONTROLLER.ud_uID = CONTROLLER.ud_UserName = CONTROLLER.ud_FirstName = CONTROLLER.ud_LastName = CONTROLLER.ud_email = "";
        CONTROLLER.ud_SignInPlatform = CONTROLLER.ud_ProfileImgURL = "";
    }

    public Request ForgetPasswordRequest(string email) => ServiceLink.Ask(
        new("forgot", "forgot", ("action", "email"), ("email", email)) { Message = "Contacting the server... Please wait...", Problems = passwordProblems });

    public Request UpdateEditProfileInfotoServer(string firstName, string lastName, string email) => ServiceLink.Ask(
        new("update_profile", "updateprofile", Endpoint.Uid, ("firstname", firstName), ("lastname", lastName), ("email", email))
        {
            Message = "Checking... Please wait...",
            Problems = profileProblems,
        },
        reply =>
        {
            if (reply.IsSuccess)
            {
                // The user name follows the first name, so an edit replaces the name given at
                // sign-in.
                CONTROLLER.ud_UserName = firstName;
                CONTROLLER.ud_FirstName = firstName;
                CONTROLLER.ud_LastName = lastName;
                CONTROLLER.ud_email = email;
                Preferences.Together(SaveProfileInfo);
            }
        });
}
