using Game;
using Tools.Photos;

namespace Tests;

public sealed class PhotoTests
{
    /// <summary>Pages ask for photographs by name: whoever joins the league or a page needs his taken.</summary>
    [Fact]
    public void Everybody_has_been_photographed()
    {
        JSONReader.LoadAllBios();
        var content = Path.Combine(AppContext.BaseDirectory, "Content");
        var names = PhotoPose.Usual.Select(pose => $"Photos/{pose.Name}")
            .Concat(PhotoPose.Faces.Select(pose => pose.Name)).Concat(ModeCard.All.Select(card => card.Path));
        Assert.DoesNotContain(names, name => !File.Exists(Path.Combine(content, name + ".webp")));
    }
}
