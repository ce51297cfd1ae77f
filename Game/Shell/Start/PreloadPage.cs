namespace Game;

/// <summary>Prepares what all scenes share and walks a new player through the first pages, once.</summary>
public sealed class PreloadPage : Component
{
    public required WelcomeScreen welcomeScreen;
    public required ConsentScreen gdprScreen;

    /// <summary>The splash can be seen for so long.</summary>
    private const float SplashSeconds = 1;

    private const string WelcomeClosed = "Welcome_Screen_Closed", ConsentGiven = "Gdpr_Screen_Closed";

    /// <summary>There is nothing to be fetched and nothing to be permitted: the way is free.</summary>
    public void showTheWelcomeScreen()
    {
        if (!Preferences.Has("ENCX"))
        {
            Preferences.Set("ENCX", PlainNumber.Write(CONTROLLER.CURRENT_VERSION));
        }
        CONTROLLER.ResetOvers();
        Encryption.Initialize();
        if (Preferences.Has(WelcomeClosed))
        {
            closeTheWelcomeScreen();
        }
        else
        {
            welcomeScreen.Open(closeTheWelcomeScreen);
        }
    }

    public void closeTheWelcomeScreen()
    {
        welcomeScreen.Close();
        if (Preferences.Has(ConsentGiven))
        {
            closeTheGdprScreen();
            return;
        }
        Preferences.Set(WelcomeClosed, "1");
        gdprScreen.Open(closeTheGdprScreen);
    }

    public void closeTheGdprScreen()
    {
        gdprScreen.Close();
        Preferences.Set(ConsentGiven, "1");
        Preferences.Flush();
        loadTheMenuScene();
    }

    public void loadTheMenuScene() => Scene.Load(CONTROLLER.SCENENAME_MAINMENU);

    protected override void Begin()
    {
        Economy.Open();
        CONTROLLER.LoginBy = Preferences.Get("ud_loginby", -1);
        if (Preferences.Has("cb") && Preferences.Get("cb", 0) < CONTROLLER.CURRENT_VERSION)
        {
            OldMatches.Reset();
        }
        Preferences.Set("cb", CONTROLLER.CURRENT_VERSION);
        AppUpdate.Load();
        MainMenuManager.ReadRecordOnce();
        Scene.Expect(CONTROLLER.SCENENAME_MAINMENU);
        After(SplashSeconds, showTheWelcomeScreen);
    }
}
