/*
 * Signs a player in, or leads him on to the guest's game, the sign-up or the forgotten password.
 * The button and both fields end in CustomLoginSignInBtnClick, which checks in two stages and
 * hands SignIn to the page's SendOnce. Success goes on to UserAccountHandler.Enter, which loads
 * the menu anew; after a wrong password the form stays for another try.
 */
namespace Game;

/// <summary>The way to an account, or past it.</summary>
internal sealed class SignInForm : AccountForm
{
    /// <summary>
    /// Measured on the text as typed, before blanks are taken out: "a@b" has 3 characters and is
    /// turned away without reaching IsMail.
    /// </summary>
    private const int ShortestMail = 5;

    private readonly TextField CustomLogin_EmailID = Mail(), CustomLogin_Password = new() { Secret = true };
    private readonly UserAccountHandler page;

    public SignInForm(UserAccountHandler page)
    {
        this.page = page;
        CustomLogin_EmailID.Finished += CustomLoginSignInBtnClick;
        CustomLogin_Password.Finished += CustomLoginSignInBtnClick;
        // Read once, as the form is built. That is enough, because ShowPanels makes a new form
        // each time. It settles the title, whether the guest button is there, and which button is
        // the main one.
        var isGuest = CONTROLLER.LoginBy == PHPManager.Guest;
        // Who has never played goes on with one press; a guest has come here to sign in.
        var guestButton = new Button("Play as a guest", page.GuestLogin, main: !isGuest) { On = !isGuest };
        Draw(
            isGuest ? "Still playing as a guest" : "Who is playing?", "Your name here", 560,
            new Text(CONTROLLER.PHPBaseURL.Length > 0
                ? "With an account your clubs, coins and players are safe, and your name stands on the leaderboards."
                : "With accounts several people can play here, each with clubs and coins of their own. All of it stays on this computer.")
            { Lines = 2 },
            new Plate(Skin.Card, (26, 22), new Column(
                14,
                new Field("E-mail", CustomLogin_EmailID),
                new Field("Password", CustomLogin_Password),
                new Row(0, Page.Link("Forgotten your password?", () => page.ShowPanels(UserAccountHandler.ForgottenPassword)),
                    new Space(), Marks.KeyHint("ENTER").Shown(isGuest)),
                new Button("Sign in", CustomLoginSignInBtnClick, main: isGuest, height: 58))),
            new Row(14, new Button("New here? Sign up", () => page.ShowPanels(UserAccountHandler.SignUp)).Grow(), guestButton.Grow()),
            new Row(10, Money.Coin(22), new Text(CONTROLLER.NumberSystem(CONTROLLER.SignInBonusCoinValue), TextStyle.Number.At(22), Tone.Coin),
                new Text("for signing up", TextStyle.Label)));
    }

    private void CustomLoginSignInBtnClick()
    {
        var (mail, password) = (CustomLogin_EmailID, CustomLogin_Password);
        // The conditions run from the broadest to the narrowest: with both fields empty all three
        // are true, so a new one needs its place chosen with care.
        if (!Passes(
            (mail.Value.Length + password.Value.Length == 0, "Please fill in all the required fields.", mail),
            (mail.Value.Length == 0, "Please enter your Email ID.", mail),
            (mail.Value.Length < ShortestMail, "Please enter a valid Email ID!", mail)))
        {
            return;
        }
        TakeBlanksOut(mail);
        // The form of the address is judged only after the blanks are gone, on the same text that
        // SignIn sends.
        if (Passes((!IsMail(mail), "Please sign in with your registered Email ID!", mail),
            (password.Value.Length == 0, "Please enter your password.", password)))
        {
            page.SendOnce(SignIn, UserAccountHandler.Enter);
        }
    }

    /// <summary>Nobody can mend a password that he sees as dots: a wrong one makes room for another.</summary>
    private Request SignIn()
    {
        var request = PHPManager.Instance.SignIn(CustomLogin_EmailID.Value, CustomLogin_Password.Value);
        // Only a wrong password empties the field and marks it; after another failure the typed
        // one stays and can be sent again.
        request.Then(this, () =>
        {
            if (request.Status == PHPManager.WrongPassword)
            {
                (CustomLogin_Password.Value, CustomLogin_Password.IsWrong) = ("", true);
            }
        });
        // SendOnce keeps this request and starts no other until it is done.
        return request;
    }
}
