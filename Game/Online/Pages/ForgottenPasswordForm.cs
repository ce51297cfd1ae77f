/*
 * Asks for an e-mail address, has a new password sent there and leads back to signing in.
 * ForgetPasswordSubmitBtnClick checks the address and passes the request to page.SendOnce, with
 * ShowSent to follow. The OK of that message calls ShowLetter, which draws the form anew with the
 * letter if Mailbox has one, or else opens the sign-in panel.
 */
namespace Game;

/// <summary>Sends a new password to whoever has forgotten his.</summary>
internal sealed class ForgottenPasswordForm : AccountForm
{
    private readonly TextField ForgetPassword_EmailID = Mail();
    private readonly UserAccountHandler page;

    public ForgottenPasswordForm(UserAccountHandler page)
    {
        this.page = page;
        ForgetPassword_EmailID.Finished += ForgetPasswordSubmitBtnClick;
        Draw(
            "Forgotten your password?", "Here is another", 560,
            new Text(
                "A new one goes to the address of your account and opens it within the next hour. Until you use it, the old one stays good.")
            { Lines = 3 },
            new Plate(Skin.Card, (26, 22), new Column(
                18, new Field("E-mail", ForgetPassword_EmailID), new Button("Send it", ForgetPasswordSubmitBtnClick, main: true, height: 58))));
    }

    private void ForgetPasswordSubmitBtnClick()
    {
        var mail = ForgetPassword_EmailID;
        // Checked before blanks are taken out, so a field of blanks alone passes here, becomes
        // empty and then fails as an invalid address.
        if (Passes((mail.Value.Length == 0, "Please enter your Email ID.", mail)))
        {
            TakeBlanksOut(mail);
            if (Passes((!IsMail(mail), "Please enter a valid Email ID!", mail)))
            {
                page.SendOnce(() => PHPManager.Instance.ForgetPasswordRequest(mail.Value), ShowSent);
            }
        }
    }

    private void ShowSent() => PopupHandler.instance!.singleActionPopup.Show("New password sent to your registered email id.", "OK", ShowLetter);

    private void ShowLetter()
    {
        // The field still holds the address without blanks, the same text that the request was
        // given.
        if (Mailbox.Take(ForgetPassword_EmailID.Value) is { } letter)
        {
            Draw(
                "A letter for you", "Here it is", 560,
                new Plate(Skin.Card, (26, 22), new Column(
                    18, new Text(letter, TextStyle.Body.At(20)) { Lines = 4 },
                    new Button("Sign in", () => page.ShowPanels(UserAccountHandler.SignIn), main: true, height: 58))));
        }
        else
        {
            page.ShowPanels(UserAccountHandler.SignIn);
        }
    }
}
