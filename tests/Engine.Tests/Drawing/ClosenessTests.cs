/*
 * Checks how much of an object is left when it comes near the line from the eye to the head, where
 * 1 is whole and 0 is gone. Two tests ask `Closeness.ShareLeft` directly with the eye at the
 * origin, and the last one shows the effect on the instances that a frame draws.
 */
namespace Segno.Engine.Tests;

public class ClosenessTests : DrawingTest
{
    [Theory]
    [InlineData(0, 0, 3, 0)]
    [InlineData(5.25f, 0, 0, 0.5f)]
    [InlineData(8, 0, 0, 1)]
    // An object between the camera and the head of the line fades only near the camera.
    [InlineData(0, -1, 9, 0)]
    [InlineData(0, -2, 25, 1)]
    // An object below the line never fades.
    [InlineData(0, -6, 3, 1)]
    public void HighThingsFadeBeforeTheyHideTheLine(float x, float y, float z, float shareLeft) =>
        Assert.Equal(shareLeft, Closeness.ShareLeft(Box(new(x, y, z)), eye: default, head: new(0, -3, 30)), 0.01f);

    [Fact]
    public void TheSmallPartsOfAnObjectFadeTogether()
    {
        var (street, house) = (new SceneObject("street") { HasSeparateParts = true }, new SceneObject("house"));
        house.SetParent(street);
        // Only the first part is near the line. The shares come out equal because the house fades
        // as one.
        MeshRenderer[] parts = [Box(new(4, 0, 0)), Box(new(11, 0, 0)), Box(new(11, -6, 0))];
        foreach (var part in parts) part.SceneObject.SetParent(house);
        var other = Box(new(-11, 0, 0));
        other.SceneObject.SetParent(street);
        World.Add(street);
        var shares = parts.Append(other).Select(static part => Closeness.ShareLeft(part, default, new(0, -3, 30))).ToArray();
        Assert.InRange(shares[0], 0.1f, 0.9f);
        // `other` hangs directly below the street, whose `HasSeparateParts` keeps it out of the
        // house's group, so it stays at 1.
        Assert.Equal([shares[0], shares[0], shares[0], 1], shares);
    }

    [Fact]
    public void NothingFadesWithoutALine()
    {
        Box(new(0, 0, 3));
        Assert.Equal(1, See(static pass => pass.Instances.Length)[0]);
        // The box stands where the first row above gives a share of 0, so setting the head removes
        // its instance from the pass.
        SceneLook.Head = new(0, -3, 30);
        Assert.Equal(0, See(static pass => pass.Instances.Length)[0]);
    }
}
