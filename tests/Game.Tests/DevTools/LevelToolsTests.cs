/*
 * Drives the level tools directly and checks the values they change, collect or draw. One tool
 * shifts trigger times and restores them from a copy, and another counts materials, shaders and
 * lights. The remaining tests cover a text format, the direction lines of a mesh and a camera that
 * blends between two projections. Where a tool can be used repeatedly or interrupted, the test
 * does that, since repeated use must not spoil its data.
 */
namespace Segno.Game.Tests;

/// <summary>Tests tools for level authors, which have no effect in a normal run.</summary>
public class LevelToolsTests : StageTest
{
    [Fact]
    public void MomentsAreShiftedAndComeBack()
    {
        var course = World.Add(new SceneObject("Course"));
        var (turn, move) = (course.Add<LocalRotAnimator>(static turn => turn.TriggerTime = 3),
            course.Add<LocalPosAnimator>(static move => move.TriggerTime = 5));
        var tool = course.Add<ChangeAnimatorsTime>(static tool => tool.triggersOffset = 1);
        tool.FindAnimators();
        // There is no copy yet, so this call must leave the times alone. If it cleared them, the
        // sums below would not start from 3 and 5.
        tool.RestoreTimes();
        tool.MakeSafeCopy();
        tool.ChangeTriggerTimes();
        // Shifts add up, so two offsets of 1 turn 3 into 5. The copy is not touched by them, which
        // lets RestoreTimes go back to 3 in one step.
        tool.ChangeTriggerTimes();
        Assert.Equal((5, 7), (turn.TriggerTime, move.TriggerTime));
        tool.RestoreTimes();
        Assert.Equal((3, 5), (turn.TriggerTime, move.TriggerTime));
    }

    /// <summary>
    /// 3725.5 s are 1 h, 2 min and 5.5 s, and the parts are not padded with zeros.
    /// </summary>
    [Fact]
    public void TimesAreToldInHoursMinutesAndSeconds() =>
        Assert.Equal(["TIME :: 1:2:5.5 | loaded", "PERIOD TIME :: 0.25 | loaded"], TimeMesurement.Lines(3725.5, 0.25, "loaded"));

    [Fact]
    public void StockIsTakenOfAllThatASceneIsDrawnWith()
    {
        var (one, other) = (new Material(Shaders.Diffuse, "one"), new Material(Shaders.Diffuse, "other"));
        var scene = World.Add(new SceneObject("Scene"));
        // The box is inactive and uses one material twice. It must still be counted, and the
        // repeated material must count once.
        var box = new SceneObject("Box", scene) { IsActive = false }
            .Add<MeshRenderer>(box => (box.Mesh, box.SharedMaterials) = (Mesh.Shape("Cube"), [one, one, other])).SceneObject;
        box.Add<Light>();
        var tool = scene.Add<PreloadShaderCreator>();
        // The second pass finds the same things again and must not add them again, so the totals
        // stay at two materials, one shader and one light.
        for (var i = 0; i < 2; i++)
        {
            tool.CollectMaterials(scene);
            tool.CollectLights(scene.Transform);
        }

        var shader = Assert.Single(tool.shaderParams);
        Assert.Equal((2, $"[2] {Shaders.Diffuse}", 2, 1), (shader.objectsCount, shader.displayName, tool.usedMaterials.Count, tool.usedLights.Count));
        tool.Clear();
        Assert.Equal((0, 0, 0), (tool.usedMaterials.Count, tool.shaderParams.Count, tool.usedLights.Count));
    }

    /// <summary>If a model is stretched, its normals stay perpendicular to the surface, and the directions of its texture are stretched.</summary>
    [Fact]
    public void LinesShowHowAMeshFaces()
    {
        var model = World.Add(new SceneObject("Model"));
        model.Transform.LocalScale = new(4, 1, 1);
        // The triangle has the normal (-1, 1, 0), and its U direction is (1, 1, 0).
        model.Add<MeshRenderer>(static renderer =>
            renderer.Mesh = new([default, new(0, 0, 1), new(1, 1, 0)], [0, 1, 2], uv: [new(0, 1), new(0, 0), new(1, 1)]));
        var tool = model.Add<ModelTBNShow>(static tool => (tool.tbnLen, tool.maxShowNum) = (1, 1));
        var ways = tool.Lines.Select(static line => (line.To - line.From, line.Color)).ToArray();
        // With x stretched by 4, the normal's x is divided by 4 and the texture direction's x is
        // multiplied by 4. Both are normalized afterwards, as tbnLen asks for a length of 1.
        Vector3[] expected = [Vector3.Normalize(new(-0.25f, 1, 0)), Vector3.Normalize(new(4, 1, 0)), Vector3.UnitZ];
        // A maxShowNum of 1 shows one vertex, which has three lines.
        Assert.Equal(3, ways.Length);
        for (var i = 0; i < 3; i++) Assert.InRange(Vector3.Distance(expected[i], ways[i].Item1), 0, 0.001f);
        tool.maxShowNum = 0;
        Assert.Empty(tool.Lines);
    }

    [Fact]
    public void SpaceLeadsFromAFlatPictureToOneWithDepthAndBackFromHalfWay()
    {
        var tool = World.Add(new SceneObject("View"));
        tool.Add<ProjectionBlender>();
        tool.Add<PerspectiveSwitcher>();
        Host.Step();
        var flat = Camera.Main!.Projection;
        // In an orthographic projection M22 is 2 divided by the height, so 1 / 50 stands for a
        // view 100 units high.
        Assert.Equal(1 / 50f, flat.M22, 5);
        Host.PressKey(Key.Space);
        Host.RunFor(1.5);
        var half = Camera.Main.Projection;
        // M34 is 0 in a flat projection and grows with the perspective, so about 0.5 after 1.5 s
        // means that the blend is half done.
        Assert.InRange(half.M34, 0.45f, 0.55f);
        Host.PressKey(Key.Space);
        Host.Step();
        // The way back has to start from the present mixture. A jump to either end would change
        // M34 by far more than 0.02.
        Assert.InRange(Camera.Main.Projection.M34, half.M34 - 0.02f, half.M34 + 0.02f);
        Host.RunFor(3.1);
        Assert.Equal(flat, Camera.Main.Projection);
    }
}
