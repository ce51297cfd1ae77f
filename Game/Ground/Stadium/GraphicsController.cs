namespace Game;

/// <summary>
/// Chooses how much the machine draws, and applies it: 0 little, 1 more, 2 all that a machine without a graphics card can, 3 what
/// only a card can.
/// </summary>
public sealed class GraphicsController : Component
{
    private const int BytesOfMegabyte = 1 << 20;
    private const int MegabytesForShadows = 2048;
    private const int MegabytesForUltra = 6144;

    /// <summary>
    /// Fewer pictures a second than these are too few, unless they are this share of those that are due. On Ultra that share alone
    /// counts: a card that cannot have it there can on High.
    /// </summary>
    private const int FewestPictures = 25;
    private const float FewestShare = .75f;

    /// <summary>So long a new level may show what it can do, and so long the pictures before it still count.</summary>
    private const float SecondsToProve = 4, SecondsToSettle = 2;

    /// <summary>A machine that was busy for a while drew less since, so each match tries one level more, until one of them had to go back.</summary>
    private static bool hasTriedInVain;

    private float changed;
    private bool isTrial;

    /// <summary>The pictures of the best second since then: a single slow one is no reason to draw less.</summary>
    private int most;

    /// <summary>What the display asks for. Pictures of one that shows fewer say nothing about the next.</summary>
    private int due;

    /// <summary>The levels as the player reads them.</summary>
    public static readonly string[] Names = ["Low", "Medium", "High", "Ultra"];

    /// <summary>What the level asks for that will be applied next: scenes are prepared before.</summary>
    public static Quality Chosen => CONTROLLER.graphicsSetting switch { 0 => Quality.Low, 1 => Quality.Medium, 3 => Quality.Ultra, _ => Quality.High };

    /// <summary>By the player, against what the machine has shown.</summary>
    private static bool IsChosen => CONTROLLER.graphicsSetting != CONTROLLER.deviceSpecificGraphicSetting;

    private static int Memory => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / BytesOfMegabyte);

    /// <summary>The level that the machine seems made for.</summary>
    private static int Suggested => LevelOf(Memory, (int)App.Size.X, App.HasCard);

    /// <summary>Light that the secondary lamp gives for its full strength.</summary>
    private const float SecondaryShare = .5f;

    private static ModelView? Turf => Scene.Current.Find("outfield.000")?.Get<ModelView>();

    /// <param name="memory">In megabytes.</param>
    /// <param name="width">Of the screen, in pixels.</param>
    /// <param name="hasCard">Whether a graphics card draws.</param>
    public static int LevelOf(int memory, int width, bool hasCard = false) => memory switch
    {
        > MegabytesForUltra when hasCard => 3,
        > 2048 => 2,
        > 1024 when width > 850 => 1,
        _ => 0,
    };

    /// <summary>Suggests a level by the machine and applies it.</summary>
    public void AnalyseHardwareSpecs()
    {
        CONTROLLER.graphicsSetting = CONTROLLER.deviceSpecificGraphicSetting = Suggested;
        AnalyticsController.Instance.LogEvent("Graphics", Names[CONTROLLER.graphicsSetting]);
        AnalyticsController.Instance.logEvent("Graphics", [Names[CONTROLLER.graphicsSetting], "Yes"]);
        SetAppropriateGraphics();
    }

    /// <summary>The player has chosen the present level: no match tries more, also where the machine has shown no more than that.</summary>
    public static void KeepLevel() => CONTROLLER.deviceSpecificGraphicSetting = IsChosen ? CONTROLLER.deviceSpecificGraphicSetting : Suggested;

    /// <summary>The settings were read again: what the machine has shown since the game began tells more than what was noted before.</summary>
    public static void GoOnWith(int shown) => TakeUnlessChosen(shown < 0 ? CONTROLLER.graphicsSetting : shown);

    /// <summary>Applies a newly chosen level.</summary>
    public void SetAppropriateGraphics()
    {
        if (CONTROLLER.graphicsSetting != CONTROLLER.existingGraphicsSetting)
        {
            ApplyLevel();
        }
    }

    /// <summary>The level that a machine can bear, by the pictures that it makes; what the player has chosen stays.</summary>
    /// <param name="due">Pictures a second that show it as smoothly as the display can.</param>
    public static int LevelAfter(int level, int pictures, bool isChosen, int due = 60) =>
        isChosen || pictures == 0 || pictures >= Math.Min(level > 2 ? due : FewestPictures, FewestShare * due) ? level : Math.Max(0, level - 1);

    private static void TakeUnlessChosen(int level)
    {
        if (!IsChosen)
        {
            CONTROLLER.graphicsSetting = CONTROLLER.deviceSpecificGraphicSetting = level;
        }
    }

    private void ApplyLevel()
    {
        switch (CONTROLLER.graphicsSetting)
        {
            case 0: SetLowGraphics(); break;
            case 1: SetMediumGraphics(); break;
            case 2: SetHighGraphics(); break;
            case 3: SetUltraGraphics(); break;
        }
    }

    public void SetLowGraphics() => Apply(Quality.Low, withSecondaryLight: false);

    public void SetMediumGraphics() => Apply(Quality.Medium, withSecondaryLight: true);

    /// <summary>Figures throw shadows on each other, by day and where the machine has the memory.</summary>
    public void SetHighGraphics() => SetShadowed(Quality.High, atNight: false);

    /// <summary>The same on a graphics card: finer throughout, and with such shadows at night too.</summary>
    public void SetUltraGraphics() => SetShadowed(Quality.Ultra, atNight: true);

    private void SetShadowed(Quality quality, bool atNight)
    {
        var realtimeShadowSupport = Memory >= MegabytesForShadows;
        var hasShadows = realtimeShadowSupport && (atNight || !Weather.Now.IsNight);
        var isBatsmansView = CONTROLLER.cameraType == 1 && CONTROLLER.myTeamIndex == CONTROLLER.BattingTeamIndex;
        Apply(
            quality with { ShadowSize = hasShadows ? quality.ShadowSize : 0, ShadowDistance = isBatsmansView ? 30 : 120 },
            withSecondaryLight: true);
    }

    /// <summary>Lightens the figures from the other side than the sun.</summary>
    public void EnableSecondaryLight(bool status)
    {
        if (Scene.Current.Find("Lights/SecondaryLight")?.Get<Light>() is not { } light)
        {
            return;
        }
        light.Enabled = status;
        (float Grey, float Intensity)? shine = CONTROLLER.weatherCondition switch
        {
            "sunny" or "night" => (255, .9f),
            "cloudy" => (210, .8f),
            "overcast" => (180, .7f),
            _ => null,
        };
        if (shine is { } found)
        {
            light.Colour = new Vector3(found.Grey / 255 * found.Intensity * SecondaryShare);
        }
        ChangePitchShader();
    }

    public void ChangePitchShader()
    {
        if (Turf is { } turf)
        {
            turf.Material.Textures["uPitch"] = LoadPitch();
        }
    }

    public static Texture LoadPitch() =>
        Assets.Read<Texture>("Ground/Textures/Pitch/" + CONTROLLER.pitchType switch { "dead" => "Dead", "dusty" => "Dusty", _ => "Grassy" })!;

    protected override void Ready() => CONTROLLER.graphicsController = this;

    /// <summary>What a level means depends on the weather of the match.</summary>
    protected override void Begin()
    {
        if (Turf is null)
        {
            return;
        }
        if (CONTROLLER.graphicsSetting < 0)
        {
            AnalyseHardwareSpecs();
        }
        else
        {
            TryMore();
            ApplyLevel();
        }
    }

    /// <summary>Memory tells little of how fast a machine draws: what it has shown tells more.</summary>
    protected override void Step()
    {
        if (CONTROLLER.isLoadingpage || !App.HasFocus || due != App.PicturesDue)
        {
            (changed, due) = (Clock.Real, App.PicturesDue);
        }
        most = Clock.Real > changed + SecondsToSettle ? Math.Max(most, App.PicturesASecond) : 0;
        if (Clock.Real > changed + SecondsToProve)
        {
            changed = Clock.Real;
            var before = CONTROLLER.graphicsSetting;
            TakeUnlessChosen(LevelAfter(before, most, IsChosen, due));
            hasTriedInVain |= isTrial && CONTROLLER.graphicsSetting < before;
            SetAppropriateGraphics();
        }
    }

    protected override void Removed() => CONTROLLER.graphicsController = CONTROLLER.graphicsController == this ? null : CONTROLLER.graphicsController;

    /// <summary>
    /// One level more has to prove itself from the toss until the teams have walked out, before anybody bats: where there is no toss,
    /// somebody bats at once. What the menu draws tells little.
    /// </summary>
    private void TryMore()
    {
        if (hasTriedInVain || CONTROLLER.skipToss || CONTROLLER.GameStartsFromSave || Scene.Plays(CONTROLLER.SCENENAME_MAINMENU))
        {
            return;
        }
        var before = CONTROLLER.graphicsSetting;
        TakeUnlessChosen(Math.Max(before, Math.Min(before + 1, Suggested)));
        isTrial = CONTROLLER.graphicsSetting > before;
    }

    private void Apply(Quality quality, bool withSecondaryLight)
    {
        Quality.Current = quality;
        CONTROLLER.existingGraphicsSetting = CONTROLLER.graphicsSetting;
        EnableSecondaryLight(withSecondaryLight);
    }
}
