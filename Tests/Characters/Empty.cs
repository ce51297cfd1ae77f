/*
 * Builds nothing, for tests that make their own figures.
 */
namespace Tests;

internal sealed class Empty : Scene
{
    public override void Build() { }
}
