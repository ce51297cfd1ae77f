namespace Game;

/// <summary>
/// The unfinished match of each mode, so that it can be left at any time and gone on with. A ball arms the store; the
/// next good moment writes it, once.
/// </summary>
public static partial class AutoSave
{
    /// <summary>Beside the record of a tied match stands that of its super over.</summary>
    private const string SuperOver = "_SuperOver";

    /// <summary>The state of the over in progress, as the match hands it over after each ball.</summary>
    public static int currentBall, runsScoredInOver, WicketsInOver, currentPartnership;

    public static bool maxRunsReached, maxWidesReached, fourInOver, sixInOver, dotBallInOver, wicketInOver, maxSixes;

    /// <summary>A wicket has fallen, and nobody has come in for it yet.</summary>
    public static bool isBatsmanDue;

    /// <summary>The signs of the over's balls, joined by "$".</summary>
    public static string ballUpdate = "";

    public static Learned? learned;

    public static int isManualField, mainUmpireTexId, sideUmpireTexId, currentVersion;

    /// <summary>True where the mode has a match to go on with.</summary>
    public static bool HasMatch => ReadFile().Length > 0;

    /// <summary>The mode's key, or an empty text for a mode whose matches are not kept.</summary>
    public static string GenerateFileName() => MatchMode.Now.InLeague(MatchMode.Now.MatchKey);

    /// <summary>Writes the match for nobody: the first text halts the picture, for all that writes it is made then.</summary>
    public static void Rehearse()
    {
        if (GenerateFileName().Length > 0)
        {
            _ = JSONWriter.Write(new Learned(0, new([0]), new([default])));
            _ = SealedText.Seal(Write());
        }
    }

    /// <summary>The match has changed and may be written.</summary>
    public static void SaveInGameMatch() => CONTROLLER.canAutoSave = true;

    /// <summary>Writes the match if it has changed.</summary>
    public static void NewSaveInGameMatch()
    {
        if (CONTROLLER.canAutoSave && GenerateFileName().Length > 0)
        {
            WriteFile(Write());
        }
    }

    /// <summary>Writes the match if it has changed; what follows needs no other copy.</summary>
    public static void SaveOnce()
    {
        NewSaveInGameMatch();
        CONTROLLER.canAutoSave = false;
    }

    /// <summary>Writes the match as it is now.</summary>
    public static void SaveNow()
    {
        CONTROLLER.canAutoSave = true;
        SaveOnce();
    }

    /// <summary>On the disk at once, but no picture waits for it: a match survives a machine that stops.</summary>
    public static void WriteFile(string output)
    {
        if (GenerateFileName() is { Length: > 0 } key)
        {
            EncryptedPrefs.SetString(CONTROLLER.isSuperOver ? key + SuperOver : key, output);
            Preferences.FlushBeside();
        }
    }

    /// <summary>The saved match, or an empty text; of a tied one, its super over.</summary>
    public static string ReadFile()
    {
        var key = GenerateFileName();
        if (key.Length == 0 || CurrentKey(key) is not { } current)
        {
            return "";
        }
        var text = EncryptedPrefs.GetString(current);
        if (text.Length == 0)
        {
            Drop(current);
        }
        return text;
    }

    /// <summary>Brings the saved match back, whole or not at all. A damaged one is dropped.</summary>
    public static bool LoadGame()
    {
        var text = ReadFile();
        if (text.Length == 0)
        {
            return false;
        }
        if (ParseSavedMatch(text))
        {
            return true;
        }
        Drop(CurrentKey(GenerateFileName())!);
        return false;
    }

    /// <summary>Forgets the mode's match with its super over, except while that is played.</summary>
    public static void DeleteFile()
    {
        if (CONTROLLER.isHighlightsPlaying || CONTROLLER.isSuperOver)
        {
            return;
        }
        CONTROLLER.canAutoSave = false;
        if (GenerateFileName() is { Length: > 0 } key)
        {
            if (Scene.Plays(CONTROLLER.SCENENAME_MAINMENU))
            {
                deleteHighLights();
            }
            EncryptedPrefs.DeleteKey(key);
            EncryptedPrefs.DeleteKey(key + SuperOver);
            DeleteCustomFieldData();
            Preferences.Flush();
        }
    }

    /// <summary>The super over is decided: its match comes back as it stood before.</summary>
    public static void ReturnFromSuperOver()
    {
        EncryptedPrefs.DeleteKey(GenerateFileName() + SuperOver);
        LoadGame();
        CONTROLLER.EndSuperOver();
        CONTROLLER.skipToss = false;
        CONTROLLER.totalWickets = 10;
        CONTROLLER.ResetOvers();
    }

    public static void DeleteSuperOverInGameFiles()
    {
        EncryptedPrefs.DeleteKey("SO_Tarvo");
        EncryptedPrefs.DeleteKey("SO_WTarvo");
    }

    private static string? CurrentKey(string key) => new[] { key + SuperOver, key }.FirstOrDefault(EncryptedPrefs.HasKey);

    private static void Drop(string key)
    {
        Log.Write($"The saved match {key} is damaged and was dropped.");
        EncryptedPrefs.DeleteKey(key);
        SaveNotice.Tell("The match that you left is damaged and cannot be resumed.");
    }
}
