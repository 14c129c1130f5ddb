/*
 * Checks how anchors, pivot, position and size delta make a rectangle, how a parent's size passes
 * down, and how canvas units relate to window pixels. The first two tests build objects outside
 * the world and read results without a step, so the layout must be worked out on reading or
 * writing. The canvas tests add their objects to the world, and the one that resizes the window
 * runs a step before it measures. PlaceIn and Flat turn positions relative to pivots into numbers
 * that can be compared.
 */
namespace Segno.Engine.Tests;

public class RectTransformTests : EngineTest
{
    /// <summary>
    /// The anchors span a part of the parent, and the size delta is added to that span. In the
    /// fifth row, the full 400 by 200 with a delta of (-20, -40) gives 380 by 160. The centre moves
    /// 5 to the right, to (205, 100), so the lower left corner is (205 - 190, 100 - 80) = (15, 20).
    /// </summary>
    [Theory]
    // The columns are: anchor minimum and maximum, pivot, position, size delta, expected lower left corner in the parent, expected size.
    [InlineData(0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0, 0, 100, 50, 150, 75, 100, 50)]
    [InlineData(0, 0, 0, 0, 0, 0, 10, 20, 100, 50, 10, 20, 100, 50)]
    [InlineData(1, 1, 1, 1, 1, 1, -10, -20, 100, 50, 290, 130, 100, 50)]
    [InlineData(0, 0, 1, 1, 0.5f, 0.5f, 0, 0, 0, 0, 0, 0, 400, 200)]
    [InlineData(0, 0, 1, 1, 0.5f, 0.5f, 5, 0, -20, -40, 15, 20, 380, 160)]
    [InlineData(0, 1, 1, 1, 0, 1, 0, 0, 0, 60, 0, 140, 400, 60)]
    [InlineData(0.25f, 0, 0.75f, 0.5f, 1, 0, 0, 0, 0, 0, 100, 0, 200, 100)]
    public void AnchorsPivotAndOffsetsMakeTheRectangle(
        float minX, float minY, float maxX, float maxY, float pivotX, float pivotY, float x, float y, float deltaX, float deltaY,
        float left, float bottom, float width, float height)
    {
        // The parent is not in the world, and its pivot is not in its centre.
        var parent = SceneObject.Rect("parent").RectTransform;
        parent.Pivot = new(0.25f, 1);
        parent.Size = new(400, 200);
        var child = SceneObject.Rect("child", parent.SceneObject).RectTransform;
        child.AnchorMin = new(minX, minY);
        child.AnchorMax = new(maxX, maxY);
        child.Pivot = new(pivotX, pivotY);
        child.AnchoredPosition = new(x, y);
        child.SizeDelta = new(deltaX, deltaY);

        Assert.Equal(new(left, bottom, width, height), PlaceIn(parent, child));

        // Writing the offsets restores the rectangle, and writing the local position restores the anchored position.
        var (low, high, position) = (child.OffsetMin, child.OffsetMax, child.LocalPosition);
        // Spoils position and size first, so that the offsets alone have to bring both back.
        child.AnchoredPosition = new(77, 77);
        child.SizeDelta = new(7, 7);
        (child.OffsetMin, child.OffsetMax) = (low, high);
        Assert.Equal(new(left, bottom, width, height), PlaceIn(parent, child));
        child.AnchoredPosition = default;
        child.LocalPosition = position;
        Assert.Equal(new(x, y), child.AnchoredPosition);
    }

    [Fact]
    public void AParentsNewSizeReachesEverythingBelowAtOnce()
    {
        var parent = SceneObject.Rect("parent").RectTransform;
        parent.Size = new(400, 200);
        var middle = SceneObject.Rect("middle", parent.SceneObject).RectTransform;
        middle.Stretch(10, 10, 10, 10);
        var corner = SceneObject.Rect("corner", middle.SceneObject).RectTransform;
        // The anchor is the upper right corner of the middle rectangle, and the position is zero,
        // so the pivot lies on that corner: 400 / 2 - 10 = 190 and 200 / 2 - 10 = 90 from the
        // parent's centre.
        corner.Place(Vector2.One, default, new(20, 20));
        Assert.Equal(new(190, 90), Flat(corner.Position - parent.Position));

        parent.Size = new(800, 600);
        Assert.Equal(new(390, 290), Flat(corner.Position - parent.Position));
        Assert.Equal(new(780, 580), middle.Size);

        var narrow = SceneObject.Rect("narrow").RectTransform;
        narrow.Size = new(100, 100);
        // Without the world pose, the margins of 10 are kept and the size follows the new parent:
        // 100 - 20 = 80.
        middle.SceneObject.SetParent(narrow.SceneObject, keepWorldPose: false);
        Assert.Equal(new(80, 80), middle.Size);
    }

    /// <summary>
    /// The scale is the smaller of width / 1080 and height / 1920, so no side has fewer units than
    /// that. A window of 500 by 2000 has the scale 500 / 1080, which makes it 1080 units wide and
    /// 2000 × 1080 / 500 = 4320 high.
    /// </summary>
    [Theory]
    [InlineData(720, 1280, 1080, 1920)]
    [InlineData(1280, 720, 1920 * 16f / 9, 1920)]
    [InlineData(768, 1024, 1440, 1920)]
    [InlineData(500, 2000, 1080, 4320)]
    public void TheCanvasCoversAnyWindow(int width, int height, float unitsWide, float unitsHigh)
    {
        var canvas = SceneObject.Rect("canvas").Add<Canvas>();
        World.Add(canvas.SceneObject);
        var corner = SceneObject.Rect("corner", canvas.SceneObject).RectTransform;
        corner.Place(Vector2.One, default, new(20, 20));
        Host.Resize(width, height);
        Host.Step();

        var size = canvas.SceneObject.RectTransform.Size;
        Assert.Equal(unitsWide, size.X, 0.01f);
        Assert.Equal(unitsHigh, size.Y, 0.01f);
        // The orthographic size is half the visible height in world units: a height of 1920 gives
        // 1920 / 2 / 192 = 5.
        Assert.Equal(size.Y / 2 / 192, canvas.Camera.OrthographicSize, 0.001f);
        // The upper right pixel of the window falls on the pivot of the corner rectangle, which is
        // its local zero point.
        var seen = corner.FromScreen(new(width, height));
        Assert.Equal(0, seen.Length(), 0.05f);
        Assert.True(corner.ContainsScreenPoint(new Vector2(width, height) - new Vector2(2)));
        // The rectangle is 20 units wide, so 25 units from the corner is outside at any scale. The
        // 2 pixels above are inside even at the smallest scale here, 0.375, where 20 units are 7.5
        // pixels.
        Assert.False(corner.ContainsScreenPoint(new Vector2(width, height) - new Vector2(25 * canvas.ScaleFactor)));

        // A rectangle that is scaled to zero cannot be touched.
        corner.LocalScale = Vector3.Zero;
        Assert.False(corner.ContainsScreenPoint(new Vector2(width, height) - new Vector2(2)));
    }

    [Fact]
    public void WhatLiesInTheWorldHasAPlaceOnTheCanvas()
    {
        var canvas = SceneObject.Rect("canvas").Add<Canvas>(static made => made.ReferenceResolution = new(2160, 3840));
        World.Add(canvas.SceneObject);
        var camera = World.Add(new SceneObject("eye")).Add<Camera>();
        var coin = SceneObject.Rect("coin", canvas.SceneObject);
        // The point goes to the canvas and back to the screen through the coin, and has to meet
        // what the camera computes directly. The depth is left out of the comparison.
        coin.Transform.Position = canvas.PlaceFor(camera, new(1, 2, 10));
        var seen = camera.WorldToScreen(new(1, 2, 10));
        Assert.Equal(0, Vector2.Distance(new(seen.X, seen.Y), coin.RectTransform.ScreenCenter), 0.05f);
    }

    /// <summary>
    /// Gives the child's rectangle measured from the parent's lower left corner. LocalPosition runs
    /// from pivot to pivot, and Rect.Position from a pivot to its own lower left corner. In the
    /// first row: (100, -100) + (-50, -25) - (-100, -200) = (150, 75).
    /// </summary>
    private static Rect PlaceIn(RectTransform parent, RectTransform child)
    {
        var corner = new Vector2(child.LocalPosition.X, child.LocalPosition.Y) + child.Rect.Position - parent.Rect.Position;
        return new(corner.X, corner.Y, child.Rect.Width, child.Rect.Height);
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
