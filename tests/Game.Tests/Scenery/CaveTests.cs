/*
 * Checks effects that change things they do not own: the offset of the camera and shared
 * materials. Each test first makes the change, then destroys the object responsible for it, and
 * expects the old values two frames later. In between, the first test raises the event for a turn
 * of the line and watches a short flash of crystals and rock.
 */
namespace Segno.Game.Tests;

/// <summary>Tests a cave that lights up for a moment at each turn of the line. Afterwards, all changes are undone.</summary>
public class CaveTests : RunTest
{
    [Fact]
    public void EachTurnLightsTheWorldForAMomentAndTheCameraGoesHome()
    {
        Show(new TestCourse(9, 2));
        var follower = World.Add(new SceneObject("Follower")).Add<CameraFollower>(static made => made.offset = new(0, 0, 4));
        var (rock, crystal) = (new Material(Shaders.ColorPoint), new Material(Shaders.ParticleAdditive));
        var cave = World.Add(new SceneObject("Cave"));
        var point = cave.Add<ColorWorldMaterialsController>(made =>
        {
            made.CameraOffset = new(1, 2, 3);
            made.matList = [rock];
            made.ColorPointDistance = 3;
            made.MaxColorPointDistance = 3.5f;
            made.PointDistanceTweenDuration = 0.6f;
        });
        cave.Add<CrystalsMatController>(made => made.Mat = crystal);
        // The cave replaces the camera offset as soon as its component is added. The old value (0,
        // 0, 4) has to be remembered for the end.
        Assert.Equal(new(1, 2, 3), follower.offset);
        Host.RunFor(0.5);
        Assert.Equal((0, 3), (crystal.Color.A, point.DistanceValue));

        Line.OnDirectionChanged.Raise(Line.direction);
        // Six frames after the turn the flash is under way: the crystals are partly visible, and
        // the distance is between its resting value of 3 and its maximum of 3.5.
        Host.Step(6);
        Assert.InRange(crystal.Color.A, 0.3f, 0.5f);
        Assert.InRange(point.DistanceValue, 3.3f, 3.5f);
        // The light spreads from the place of the head, which the rock material receives as a
        // shader value.
        Assert.Equal(Line.HeroObject.Transform.Position.X, rock.GetVector("_PointPos").X);
        // One second is longer than the tween of 0.6 s, so both values are back at rest.
        Host.RunFor(1);
        Assert.Equal((0, 3f), (crystal.Color.A, point.DistanceValue));

        cave.Destroy();
        Host.Step(2);
        Assert.Equal(new(0, 0, 4), follower.offset);
    }

    [Fact]
    public void SharedMaterialsGetTheirShadersBackWhenTheirLevelLeaves()
    {
        var rock = new Material(Shaders.Diffuse);
        var change = World.Add(new SceneObject("Ripples"))
            .Add<CausticEffectMaterialController>(made => (made.materials, made.alternativeShader) = ([rock], Shaders.Caustic));
        change.UseDefault();
        Host.Step();
        change.UseAlternative();
        Assert.Equal(Shaders.Caustic, rock.Shader);
        // The material belongs to no single object and outlives this one. The other shader would
        // stay on it if the component did not put the old one back.
        change.SceneObject.Destroy();
        Host.Step(2);
        Assert.Equal(Shaders.Diffuse, rock.Shader);
    }
}
