/*
 * Tests in which order things are drawn and which of them share a batch. The tests put objects
 * into the world, let See draw a frame and compare the batches, instances or vertices of a pass.
 * M43 of an instance is its Z position, which serves here as its depth.
 */
namespace Segno.Engine.Tests;

public class BatchTests : DrawingTest
{
    [Fact]
    public void SolidsOfOneLookAreOneBatchFromFrontToBackWhateverTheirColour()
    {
        var picture = new Material(Shaders.Diffuse) { Texture = new(1, 1) };
        // The depths run from 30 down to 11, so the boxes are added from back to front, against
        // the expected order.
        for (var i = 0; i < 20; i++) Box(new(0, 0, 30 - i), new(i / 20f, 0, 0));
        Box(new(0, 0, 8), material: picture);
        Box(new(0, 0, 20), material: picture);
        var batches = See(pass => pass.Batches.ToArray()
            .Select(batch => (batch.Count, Depths: pass.Instances.Slice(batch.First, batch.Count).ToArray().Select(box => box.World.M43).ToArray()))
            .ToArray())[0];
        // The two boxes with a picture come first, because the nearest of them, at 8, is in front
        // of the nearest plain one, at 11.
        Assert.Equal([2, 20], batches.Select(batch => batch.Count));
        Assert.All(batches, batch => Assert.Equal(batch.Depths.Order(), batch.Depths));
    }

    [Fact]
    public void TheGroundIsDrawnAfterWhatHidesIt()
    {
        Box(new(0, -2, 10), material: new(Shaders.Diffuse) { Texture = new(1, 1) }).Transform.LocalScale = new(50, 1, 50);
        Box(new(0, 0, 12));
        // By its centre the ground at 10 is nearer than the box at 12, yet it must come second.
        Assert.Equal([12, 10], See(pass => pass.Instances.ToArray().Select(box => box.World.M43).ToArray())[0]);
    }

    [Fact]
    public void TransparentThingsComeLastFromBackToFrontUnlessTheirOrderSaysOtherwise()
    {
        var glass = Color.White.WithAlpha(0.5f);
        Box(new(0, 0, 10), glass);
        Box(new(0, 0, 30), glass);
        Box(new(0, 0, 20), glass);
        Box(new(0, 0, 40), glass).SortingOrder = 1;
        Box(new(0, 0, 50));
        // The solid box comes first although it is farthest away. The glass at 40 comes last
        // because of its sorting order, even after the nearest glass.
        Assert.Equal([50, 30, 20, 10, 40], See(pass => pass.Instances.ToArray().Select(box => box.World.M43).ToArray())[0]);
    }

    [Fact]
    public void SpritesOfOnePictureAreOneBatch()
    {
        var sprite = new Sprite(new Texture(50, 100));
        for (var i = 0; i < 5; i++)
        {
            var dash = new SceneObject("dash");
            dash.Transform.Position = new(0, 0, 10 + i);
            dash.Add<SpriteRenderer>(renderer => renderer.Sprite = sprite);
            World.Add(dash);
        }

        var (counts, corner) = See(pass => (pass.Batches.ToArray().Select(batch => batch.Count).ToArray(), pass.Vertices[0].Position))[0];
        // Five sprites with four vertices each make one batch of 20.
        Assert.Equal([20], counts);
        // The first vertex belongs to the farthest sprite, at 14. The picture of 50 by 100 pixels
        // measures 0.5 by 1 units around its centre.
        Assert.Equal(new Vector3(-0.25f, -0.5f, 14), corner);
    }

    [Fact]
    public void ModelsBetweenInterfacePicturesKeepTheirPlaceAndTheirDepth()
    {
        var overlay = new FakeCanvas(Camera.SceneObject);
        var box = Box(new(0, 0, 10));
        overlay.Filling = list =>
        {
            list.AddQuads(null, null, new DrawVertex[4]);
            list.AddQuads(null, null, new DrawVertex[4]);
            list.PushClip(new(10, 10, 100, 100));
            list.AddRenderer(box, 0.5f);
            list.PushClip(new(50, 0, 500, 50));
            list.AddQuads(null, null, new DrawVertex[4]);
            list.PopClip();
            list.PopClip();
            list.AddQuads(null, null, new DrawVertex[4]);
        };
        Overlays.Add(overlay);
        var batches = See(pass => pass.Batches.ToArray())[^1];
        // The first two quads join into 8 vertices. The last quad can't join them, since the model
        // and the clipped quad must be drawn in between.
        Assert.Equal([8, 1, 4, 4], batches.Select(batch => batch.Count));
        // The inner clip is cut to the outer one: 50 to 550 and 10 to 110 leave 50 to 110 across,
        // and 10 to 50 is left downwards.
        Assert.Equal([default, new(10, 10, 100, 100), new(50, 10, 60, 40), default], batches.Select(batch => batch.Clip));
        Assert.Equal([false, true, false, false], batches.Select(batch => batch.Steps.HasFlag(DrawSteps.ClearsDepthFirst)));
        // The box itself is solid, so the blending comes from the 0.5 passed with it.
        Assert.True(batches[1].Steps.HasFlag(DrawSteps.Blends));
    }

    [Fact]
    public void AFrameAllocatesNothing()
    {
        // Every second box is half transparent, so both solid and transparent drawing are
        // measured.
        for (var i = 0; i < 50; i++) Box(new(i % 7 - 3, 0, 10 + i), new(i / 50f, 0, 0, i % 2 == 0 ? 1 : 0.5f));
        var mover = World.Add(new SceneObject("mover"));
        mover.Add<TrailRenderer>();
        mover.Add<ParticleSystem>(system => (system.RateOverTime, system.StartLifetime) = (60, new(0.2f, 0.2f)));
        var passes = 0;
        ((HeadlessDevices.Graphics)Painter.Device).Drawn = _ => passes++;
        // These frames warm up: lists grow to their full size and code is compiled before the
        // measurement starts.
        for (var i = 0; i < 200; i++) Frame(i);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 200; i++) Frame(i);
        // The division ignores single objects that the .NET runtime itself allocates now and then.
        Assert.Equal(0, (GC.GetAllocatedBytesForCurrentThread() - before) / 200);
        // One pass for each of the 400 frames shows that drawing really took place.
        Assert.Equal(400, passes);

        // Keeps the mover in motion, so that the trail changes from frame to frame.
        void Frame(int number)
        {
            mover.Transform.Position = new(MathF.Sin(number * 0.1f) * 3, 0, 12);
            Host.Step();
        }
    }

    /// <summary>
    /// An overlay whose content is given by the test. Filling must be set before the first frame is
    /// drawn, as Fill calls it without a check.
    /// </summary>
    private sealed class FakeCanvas(SceneObject eye) : IOverlay
    {
        public int Order => 0;
        public Camera Camera { get; } = eye.Get<Camera>()!;
        public Action<DrawList>? Filling { get; set; }
        public void Fill(DrawList list) => Filling!(list);
    }
}
