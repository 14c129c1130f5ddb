/*
 * Checks the boxes that show how meshes are divided into chunks, and that the component removes
 * itself from a running game. The boxes and colours are static, so the test must put them back for
 * those that follow.
 */
namespace Segno.Game.Tests;

public class MeshMergerVisualizationTests : GameTest
{
    [Fact]
    public void ChunksShadeByTheirNumberAndNeverMeetARun()
    {
        MeshMergerVisualization.AddChunk(new(1, 3, 10, 4), 4);
        MeshMergerVisualization.DeleteChunks();
        MeshMergerVisualization.AddChunk(0, 4, 0, 4, 1);
        // The limits 3 and 1 are given in reverse, yet the box must have the positive width 2
        // around x = 2.
        MeshMergerVisualization.AddItemToChank(3, 1, 0, 4, 1);
        Assert.Equal([(new Bounds(new(2, 0, 2), new(4, 1, 4)), new Color(0.75f, 0, 0.25f)),
            (new Bounds(new(2, 0, 2), new(2, 1, 4)), new Color(0.25f, 0.5f, 0.75f))],
            MeshMergerVisualization.Boxes);
        MeshMergerVisualization.SwapColour();
        Assert.Equal((new Color(0.25f, 0, 0.75f), Color.Black), (MeshMergerVisualization.Boxes.First().Color, MeshMergerVisualization.LabelColor));
        // A second swap brings back the first colours, as the setting would otherwise outlive this
        // test.
        MeshMergerVisualization.SwapColour();
        MeshMergerVisualization.DeleteChunks();

        var thing = World.Add(new SceneObject("Chunks"));
        thing.Add<MeshMergerVisualization>();
        Host.Step();
        // The variable still holds a reference, so this relies on the overloaded operator, by
        // which a removed object equals null.
        Assert.True(thing == null);
    }
}
