namespace Game;

/// <summary>The first scene: it reads the player's data and opens a match, until there is a menu to choose one in.</summary>
public sealed class StartScene : Scene
{
    public override void Build()
    {
        PlayerData.Place(this);
        new SceneObject("PreloadPage", Root).Add(new PreloadPage());
    }
}

/// <summary>Leads from the start into the game.</summary>
public sealed class PreloadPage : Component
{
    protected override void Begin()
    {
        QuickMatch.Enter();
        LoadGameData.SetBarChartDisplayOvers();
        LoadGameData.LoadGroundScene();
    }
}
