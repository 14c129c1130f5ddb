namespace Segno.Engine.Tests;

public class DepthPictureTests : DrawingTest
{
    [Fact]
    public void DepthIsDrawnOnlyWhileSomethingReadsIt()
    {
        Assert.False(IsDrawn());
        var water = Box(new(0, 0, 10), material: new(Shaders.Water));
        Assert.False(IsDrawn());
        Shaders.SetKeyword(Shaders.SoftShores, true);
        Assert.True(IsDrawn(first: true));
        Assert.NotNull(water.SharedMaterial.GetTexture(DepthPicture.Property));
        water.IsEnabled = false;
        Assert.False(IsDrawn());

        var edges = Camera.SceneObject.Add<EdgeDetection>();
        Assert.True(IsDrawn());
        edges.IsEnabled = false;
        Assert.False(IsDrawn());

        // Returns whether the depth texture is drawn. `first` is true if a shader reads it while the scene is drawn. Otherwise, only a later effect
        // does.
        bool IsDrawn(bool first = false) => See(pass => pass.Depth is not null && pass.ReadsDepth == first)[0];
    }
}
