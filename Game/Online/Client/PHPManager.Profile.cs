namespace Game;

/// <summary>What a player may ask about his account.</summary>
public sealed partial class PHPManager
{
    private static readonly Dictionary<string, string>
        passwordProblems = new() { ["0"] = "Insufficient/Incorrect Input!", ["2"] = "Please enter a registered email id." },
        profileProblems = new() { ["0"] = "Invalid Inputs", ["2"] = "This email id is in use already." };

    public Request ForgetPasswordRequest(string email) => ServiceLink.Ask(
        new("forgot", "forgot", ("action", "email"), ("email", email)) { Message = "Contacting the server... Please wait...", Problems = passwordProblems });

    public Request UpdateEditProfileInfotoServer(string firstName, string lastName, string email) => ServiceLink.Ask(
        new("update_profile", "updateprofile", Uid, ("firstname", firstName), ("lastname", lastName), ("email", email))
        {
            Message = "Checking... Please wait...",
            Problems = profileProblems,
        },
        reply =>
        {
            if (reply.IsSuccess)
            {
                CONTROLLER.ud_UserName = firstName;
                CONTROLLER.ud_FirstName = firstName;
                CONTROLLER.ud_LastName = lastName;
                CONTROLLER.ud_email = email;
                Preferences.Together(SaveProfileInfo);
            }
        });
}
