/*
 * Checks what a canvas puts on the screen: order, clipping, transparency, shifted corners and the
 * sharpness of letters. Each test builds a few interface objects and has the canvas fill a
 * DrawList, which is then drawn into a PassBuilder for the area of the whole screen. The resulting
 * pass holds vertices and batches that can be compared without a graphics device. Drawn does this
 * for the tests that need only colours and clipping areas.
 */
namespace Segno.Engine.Tests;

public class CanvasPainterTests : InterfaceTest
{
    private static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    [Fact]
    public void SiblingsAreDrawnInOrderWithTheModelsBetweenThem()
    {
        // Children follow their parent before its next sibling, so green comes right after red and
        // moves along with it when the parent becomes last. The image of the model is fully
        // transparent and gives no entry; only its mesh does, as null.
        var first = Box(0, 0, 100, 100, Red);
        Box(10, 10, 10, 10, Green, first);
        var model = Box(0, 0, 100, 100, Color.Clear).Add<MeshRenderer>(static renderer => renderer.Mesh = Mesh.Shape("Cube"));
        Box(0, 0, 100, 100, Blue);
        Assert.Equal([Red, Green, null, Blue], Drawn().Select(item => item.Color));
        first.MoveToLast();
        model.IsEnabled = false;
        Assert.Equal([Blue, Red, Green], Drawn().Select(item => item.Color));
    }

    [Fact]
    public void MasksCutEachOtherAndWhatLiesOutsideIsLeftOut()
    {
        var outer = Box(100, 100, 200, 200, Red);
        outer.Add<Mask>();
        // Positions count from the parent's lower left corner, so this box covers x 200 to 400 and
        // y 150 to 250. The outer mask ends at x = 300, which leaves an area of 100 by 100 at
        // (200, 150). A mask also clips the image on its own object.
        var inner = Box(100, 50, 200, 100, Green, outer);
        inner.Add<Mask>();
        Box(0, 0, 50, 50, Blue, inner);
        // Begins at x = 200 + 150 = 350, beyond the cut at 300, and must be missing from the list.
        Box(150, 0, 50, 50, Blue, inner);
        Box(0, 0, 100, 100, Blue);
        Assert.Equal(
            [(Red, new(100, 100, 200, 200)), (Green, new(200, 150, 100, 100)), (Blue, new(200, 150, 100, 100)), (Blue, default(PixelArea))],
            Drawn());
    }

    [Fact]
    public void GroupsFadeAllBelowThem()
    {
        var outer = Box(0, 0, 100, 100, Red);
        var outerGroup = outer.Add<CanvasGroup>();
        var inner = Box(0, 0, 100, 100, Green.WithAlpha(0.5f), outer);
        // The inner image has an alpha of 0.5 itself and lies below two groups of 0.5 each, so it
        // is drawn with 0.5 × 0.5 × 0.5 = 0.125. An outer alpha of 0 removes both images from the
        // drawing altogether.
        inner.Add<CanvasGroup>().Alpha = 0.5f;
        outerGroup.Alpha = 0.5f;
        Assert.Equal([0.5f, 0.125f], Drawn().Select(item => item.Color!.Value.A));
        outerGroup.Alpha = 0;
        Assert.Empty(Drawn());
    }

    [Fact]
    public void CornersCanBeMoved()
    {
        Make<Slanted>(500, 500, 100, 100);
        var list = new DrawList();
        ((IOverlay)Canvas).Fill(list);
        var builder = new PassBuilder();
        builder.Begin(Canvas.Camera, null, new(0, 0, Screen.Width, Screen.Height), isWorld: false);
        list.Draw(builder);
        Assert.Equal(
            [new(500, 500), new(530, 600), new(600, 640), new(600, 500)],
            builder.Pass.Vertices[..4].ToArray()
                .Select(vertex => Engine.Canvas.ToScreen(Canvas, vertex.Position)).Select(place => new Vector2(MathF.Round(place.X), MathF.Round(place.Y))));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    public void LettersAreDrawnForTheSizeInWhichTheyAppear(float scale)
    {
        var panel = Make<CanvasGroup>(100, 100, 600, 300).SceneObject;
        panel.Transform.LocalScale = new(scale);
        Make<Text>(0, 0, 600, 300, panel, static text => text.Content = "H");
        Host.RunFor(0.2);
        var list = new DrawList();
        ((IOverlay)Canvas).Fill(list);
        var builder = new PassBuilder();
        builder.Begin(Canvas.Camera, null, new(0, 0, Screen.Width, Screen.Height), isWorld: false);
        list.Draw(builder);
        // Vertices 0 and 2 are opposite corners of the letter's rectangle. Its width in screen
        // pixels must equal the width it takes from the texture, so at a scale of 1.5 the letter
        // has to be made larger and not just stretched.
        var (low, high) = (builder.Pass.Vertices[0], builder.Pass.Vertices[2]);
        var texture = builder.Pass.Batches[0].Texture!;
        var shown = Engine.Canvas.ToScreen(Canvas, high.Position) - Engine.Canvas.ToScreen(Canvas, low.Position);
        Assert.Equal(shown.X, (high.Uv.X - low.Uv.X) * texture.Width, 0.1f);
    }

    private SceneObject Box(float x, float y, float width, float height, Color color, SceneObject? parent = null) =>
        Make<Image>(x, y, width, height, parent, image => image.Color = color).SceneObject;

    // Returns the colour and the clipping area of everything drawn, in order. The colour is null for a mesh.
    private List<(Color? Color, PixelArea Clip)> Drawn()
    {
        var list = new DrawList();
        ((IOverlay)Canvas).Fill(list);
        var builder = new PassBuilder();
        builder.Begin(Canvas.Camera, null, new(0, 0, Screen.Width, Screen.Height), isWorld: false);
        list.Draw(builder);
        var drawn = new List<(Color?, PixelArea)>();
        // Images come as four vertices each and meshes as single instances. A batch of 8 vertices
        // thus gives two entries, each with the colour of its first corner.
        foreach (var batch in builder.Pass.Batches)
            for (var i = 0; i < batch.Count; i += batch.Mesh is null ? 4 : 1)
                drawn.Add((batch.Mesh is null ? builder.Pass.Vertices[batch.First + i].Color : null, batch.Clip));
        return drawn;
    }

    private sealed class Slanted : Image
    {
        /// <summary>
        /// The corners go from lower left to upper left, upper right and lower right. The 100 by
        /// 100 image at (500, 500) has its upper left corner moved from (500, 600) to (530, 600)
        /// and its upper right one from (600, 600) to (600, 640).
        /// </summary>
        public Slanted() => CornerShifts = [default, new(30, 0, 0), new(0, 40, 0), default];
    }
}
