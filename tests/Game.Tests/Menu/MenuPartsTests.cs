/*
 * Builds small scenes by hand to test three helpers without starting the whole game: one keeps a
 * rectangle inside an area, one moves a line along markers, and one turns a level's model gray.
 * Objects are set up before they join the world, and a step of the host lets them start where the
 * test depends on it.
 */
namespace Segno.Game.Tests;

/// <summary>Tests small parts of the menus and of their 3D models.</summary>
public class MenuPartsTests : GameTest
{
    /// <summary>
    /// The area reaches from -100 to 100. A left edge at -120 needs a push of 20; 50 + 80 = 130
    /// needs -30. The target that is too wide is aligned at the left, though it then ends at 150.
    /// </summary>
    [Theory]
    [InlineData(-120, 100, 20)]
    [InlineData(50, 80, -30)]
    [InlineData(-120, 250, 20)] // wider than the area
    [InlineData(-50, 100, 0)]
    public void WhatSticksOutIsPushedBack(float left, float width, float push)
    {
        var area = SceneObject.Rect("Area", World.Add(MakeCanvas()));
        var target = SceneObject.Rect("Target", area).RectTransform;
        // The position is that of the middle, hence half the width is added to the left edge.
        target.Place(UiKit.Middle, new(left + width / 2, 0), new(width, 20));
        Host.Step();
        var before = target.AnchoredPosition;
        Assert.Equal(push != 0, RectContainmentUtils.KeepInsideRect(target, new(-100, -50, 200, 100), area.Transform));
        Assert.Equal(push, (target.AnchoredPosition - before).X, 0.01f);
    }

    [Fact]
    public void ASmallLineRunsFromMarkerToMarkerAndTurns()
    {
        var model = new SceneObject("Model");
        var line = new SceneObject("Line", model);
        line.Transform.LocalPosition = new(0, 0, -3);
        var way = line.Add<AnimContainer>();
        way.anims = [new() { animType = AnimContainer.AnimType.Scale, endValue = Vector3.One, duration = 1 }];
        var markers = new SceneObject("Markers", model);
        foreach (var place in (Vector3[])[new(0, 0, 0), new(3, 0, 0), new(3, 0, 6)]) new SceneObject("Marker", markers).Transform.LocalPosition = place;
        model.Add<LevelPreviewCharacterAnim>(anim =>
        {
            anim.rotatePlayer = true;
            anim.speed = 6;
            anim.playerAnim = way;
            anim.pointsParent = markers;
        });
        World.Add(model);
        Host.Step();
        // The markers serve as input for the path and are removed from the model once it has
        // started.
        Assert.Null(model.Child("Markers"));

        way.StartAnim();
        // The times add up to 0.25, 0.75 and 1.5 s, which at speed 6 are 1.5, 4.5 and 9 units of
        // way. From z = -3, these end before the first marker, halfway to the second, and halfway
        // to the third.
        foreach (var (seconds, place, turn) in new (double, Vector3, float)[] { (0.25, new(0, 0, -1.5f), 0),
            (0.5, new(1.5f, 0, 0), 90), (0.75, new(3, 0, 3), 0) })
        {
            Host.RunFor(seconds);
            Assert.InRange((line.Transform.LocalPosition - place).Length(), 0, 0.3f);
            Assert.Equal(turn, line.Transform.LocalEulerAngles.Y, 1f);
        }
    }

    [Fact]
    public void ALockedLevelLosesItsLightAndGetsItBack()
    {
        var model = new SceneObject("Model");
        var own = new Material(Shaders.Diffuse) { Color = new(0.8f, 0.4f, 0.2f) };
        var parts = Enumerable.Range(0, 2)
            .Select(_ => new SceneObject("Part", model).Add<MeshRenderer>(part => (part.Mesh, part.SharedMaterial) = (Mesh.Shape("Cube"), own))).ToArray();
        var preview = model.Add<LevelPreviewObject>();
        World.Add(model);
        preview.Init();
        preview.SetGray(true);
        // A repeated call must not take the gray material for the part's own one, or the original
        // could not be restored below.
        preview.SetGray(true);
        // Parts with the same material share one gray copy.
        Assert.Same(parts[0].SharedMaterial, parts[1].SharedMaterial);
        Assert.Equal(0.5f, parts[0].SharedMaterial.Color.R, 0.001f);
        preview.SetGray(false);
        Assert.All(parts, part => Assert.Same(own, part.SharedMaterial));
    }
}
