namespace Game;

/// <summary>Lets somebody who only appears in close-ups blink from the start.</summary>
public sealed class STartBlinkingTesting(EyeBlink EyeblinkScript) : Component
{
    protected override void Begin() => EyeblinkScript.StartBlinkingForCutScenes();
}
