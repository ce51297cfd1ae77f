/*
 * Collects names, mail, password, face and consent for a new account. While the player types, the
 * second mail is compared with the first, and each choice of a face rebuilds the row of faces. The
 * button, or finishing the password, runs all the checks; then SendOnce sends the account, and
 * success leads through Welcome to UserAccountHandler.Enter.
 */
namespace Game;

/// <summary>A new account. What is typed as the first name stands on the shirt at once.</summary>
internal sealed class SignUpForm : AccountForm
{
    /// <summary>
    /// The password's label and the message in CustomLoginSignUpBtnClick spell out this 6, so
    /// change them together.
    /// </summary>
    private const int ShortestPassword = 6;

    /// <summary>
    /// Only these count as signs in IsStrong. Another character, such as a blank, adds to the
    /// length but makes no kind.
    /// </summary>
    private const string Symbols = "!#$%&()*+-=@^_.,:;/\\|<>[]{}~'\"";

    private readonly TextField
        SignUp_UserName = NameOf(), SignUp_LastName = NameOf(), SignUp_EmailID = Mail(),
        SignUp_ConfirmEmailID = Mail(), SignUp_Password = new() { Secret = true };

    private readonly Toggle TermsCondt_CheckMark = new Toggle().Named("Agree");
    /// <summary>
    /// Kept as a field because Draw places it once and ShowFaces fills the same row again later.
    /// </summary>
    private readonly Row faces = new(10);
    private readonly UserAccountHandler page;
    /// <summary>
    /// Begins with a random face, so there is a valid choice even if the player picks none.
    /// </summary>
    private int AvatarImageIDX = Dice.ForShow.Below(0, Avatar.Count);

    public SignUpForm(UserAccountHandler page)
    {
        this.page = page;
        var again = new Field("E-mail again", SignUp_ConfirmEmailID);
        SignUp_ConfirmEmailID.Changed += _ => CompareMails();
        // The first mail is watched too, since a change there can make or mend a difference.
        SignUp_EmailID.Changed += _ => CompareMails();
        SignUp_Password.Finished += CustomLoginSignUpBtnClick;
        ShowFaces();
        Draw(
            "New player", "Try it on", 640,
            new Plate(Skin.Card, (24, 18), new Column(
                12,
                new Row(14, new Field("First name, on your shirt", SignUp_UserName).Grow(), new Field("Last name", SignUp_LastName).Grow()),
                new Row(14, new Field("E-mail", SignUp_EmailID).Grow(), again.Grow()),
                new Field("Password, 6 letters or more with a digit, a capital or a sign", SignUp_Password),
                faces)),
            new Row(
                14, TermsCondt_CheckMark, new Text("I agree to the"), LegalPages.Terms(), new Space(),
                new Button("Sign up", CustomLoginSignUpBtnClick, main: true, height: 58).Size(220)));

        // Asks only for a matching beginning, so nobody is scolded halfway: against "anna", "an"
        // is fine and "am" is not. An empty text begins every other, so an untouched field shows
        // no problem. Full equality is tested on signing up.
        void CompareMails() => again.Problem = SignUp_EmailID.Value.StartsWith(again.Value, StringComparison.Ordinal) ? "" : "Not the same";
    }

    public string FirstName => SignUp_UserName.Value;

    public void OnAvatarImageSelection(int face)
    {
        AvatarImageIDX = face;
        ShowFaces();
    }

    /// <summary>
    /// The coloured edge is set when a button is made, so every new choice needs all of them made
    /// again.
    /// </summary>
    private void ShowFaces() => faces.Fill([.. Enumerable.Range(0, Avatar.Count).Select(face => new Button(
        () => OnAvatarImageSelection(face),
        Avatar.Of(face),
        new Plate(new Skin(Tone.Ink.Fade(.01f), Radius: 8, Edge: face == AvatarImageIDX ? Tone.Optic : Tone.Text.Fade(.2f)), 0))
        .Size(height: 74).Grow().Named($"Face{face}"))]);

    private void CustomLoginSignUpBtnClick()
    {
        TakeBlanksOut(SignUp_EmailID);
        var (mail, again, password) = (SignUp_EmailID, SignUp_ConfirmEmailID, SignUp_Password);
        // An empty password is asked about before a weak one, though it would fail both tests. The
        // terms have no text field to point at, hence the null.
        if (PassesNames(SignUp_UserName, SignUp_LastName, mail) && Passes(
            (!IsMail(mail), "Please enter a valid email id.", mail),
            (again.Value.Length == 0, "Please confirm your email id.", again),
            (again.Value != mail.Value, "The Email IDs you have entered are not the same.", again),
            (password.Value.Length == 0, "Please enter your password.", password),
            (!TermsCondt_CheckMark.Value, "You must agree to the Terms and Conditions to sign up.", null),
            (!IsStrong(password.Value), "Password must contain at least 6 characters in total and at least 2 of the following: an uppercase letter, a lowercase letter, a number, a special symbol.", password)))
        {
            page.SendOnce(() => PHPManager.Instance.SignUp(SignUp_UserName.Value, SignUp_LastName.Value, mail.Value, password.Value, AvatarImageIDX), Welcome);
        }
    }

    /// <summary>
    /// Enter is handed to the popup, so the menu is not loaded before the player has had the
    /// message.
    /// </summary>
    private void Welcome() => PopupHandler.instance!.singleActionPopup.Show("Registration success!", "OK", UserAccountHandler.Enter);

    private static bool IsStrong(string password)
    {
        Func<char, bool>[] kinds = [char.IsUpper, char.IsLower, char.IsDigit, Symbols.Contains];
        // Counts the kinds that occur at least once, not the characters: "abcdef" has one kind and
        // fails, "abcde1" has two and passes, "Abc1" has three but is too short.
        return password.Length >= ShortestPassword && kinds.Count(password.Any) >= 2;
    }
}
