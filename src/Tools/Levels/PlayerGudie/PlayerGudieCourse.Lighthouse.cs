using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// A lighthouse, whose beam of light spreads water on the paper.
internal sealed partial class PlayerGudieCourse
{
    private const int Floors = 6;
    private const float FloorHeight = 2.6f;
    private const float TowerWidth = 5;
    private const float LampHeight = Floors * FloorHeight + 2.2f;

    // The time in seconds for which the lighthouse flies to the walrus.
    private const float LighthouseFlight = 0.8f;

    // Length of the beam of light, in world units.
    private const float Reach = 74;

    // The time in seconds at which the fog changes for the view of the lighthouse.
    private double TowerSeen => course.Bar(16);
    private double LampLit => course.Bar(19);

    private void BuildLighthouse()
    {
        // The line runs straight at the lighthouse and turns before it.
        var spot = course.Beyond(course.Song.Taps.First(tap => tap > course.Bar(21)), 13).Straight.Up(-PathHeight);
        course.KeepFree(spot.Place, 5, 0);
        var piece = new SceneObject("Lighthouse");
        piece.Add<Landmark>();
        var tower = Borrow(piece, spot);
        Stand(piece, Rocks.Boulder(3, 7.6f, paints.Wall), height: 0, floor: -1);
        for (var i = 0; i < Floors; i++) Stand(tower, BuildFloor(i), 1 + i * FloorHeight, i);
        Stand(tower, BuildLamp(), 1 + Floors * FloorHeight, Floors);
        tower.Part("Lit", new(0, LampHeight, 0)).Grows(LampLit, 0.3f).Glow(default, 13, paints.Halo, tilt: 25);
        Shine(piece);
        course.Put(piece, spot);
        course.Put(Moods.Fog(TowerSeen, 50, 135, 3), course.On(TowerSeen));
        course.Put(Moods.Fog(Scene(5), 70, 190, 2), course.On(Scene(5)));

        // The parts of the lighthouse become real one after another.
        void Stand(SceneObject place, SceneObject thing, float height, int floor) =>
            place.Part("Place", new(0, height, 0)).Take(thing.Drafted(LampLit + (floor - Floors - 1) * beat / 2, paints.Draft));
    }

    // Returns the part that flies to the walrus, upside down.
    private SceneObject Borrow(SceneObject piece, Spot spot)
    {
        const float half = LighthouseFlight / 2;
        var (time, way) = (Borrowed, WalrusOnBooks.Place + new Vector3(3, 12, -8) - spot.Place);
        return piece.Part("Borrowed", default).Leaves(time, way, LighthouseFlight, Ease.InOutSine)
            .Part("Arc", default).Floats(time, half, 2, new(0, 5, 0), Ease.OutQuad)
            .Part("Turns", default).Ticks(time, LighthouseFlight, 1, new(178, 0, 0), Ease.InOutSine);
    }

    // Builds a whole lighthouse without its rock.
    private void BuildTower(SceneObject place)
    {
        for (var i = 0; i < Floors; i++) place.Part("Place", new(0, i * FloorHeight, 0)).Take(BuildFloor(i));
        place.Part("Place", new(0, Floors * FloorHeight, 0)).Take(BuildLamp());
    }

    private SceneObject BuildFloor(int number)
    {
        var (floor, width) = (new SceneObject("Floor"), TowerWidth * (1 - 0.08f * number));
        floor.Solid("Cylinder 16", new(0, FloorHeight / 2, 0), new(width, FloorHeight, width), number % 2 == 0 ? paints.White : paints.Roof);
        return floor;
    }

    private SceneObject BuildLamp()
    {
        const float width = 0.52f * TowerWidth;
        var lamp = new SceneObject("Lamp");
        lamp.Solid("Prism 10", new(0, 0.2f, 0), new(1.7f * width, 0.4f, 1.7f * width), paints.Wood);
        lamp.Solid("Prism 8", new(0, 1.3f, 0), new(width, 1.9f, width), paints.Sun);
        lamp.Solid("Cone 10", new(0, 3.1f, 0), new(1.5f * width, 1.7f, 1.5f * width), paints.Roof);
        return lamp;
    }

    // The beam of light turns once around. Below it, water appears on the paper, one sector after another.
    private void Shine(SceneObject tower)
    {
        const int sectors = 24;
        const float first = 200;
        var turn = 6 * beat;
        var lamp = tower.Part("Light", new(0, LampHeight, 0), new(0, first, 0));
        tower.SwitchesOn(lamp, LampLit, LampLit + turn);
        var light = lamp.Part("Turns", default).Ticks(LampLit, turn / 4, 4, new(0, 90, 0), Ease.Linear);
        // Beams inside each other make the light brightest in the middle.
        foreach (var outline in new[] { "Plate 0,0 1,-0.09 1,0.09", "Plate 0,0 1,-0.055 1,0.055", "Plate 0,0 1,-0.025 1,0.025" })
            light.Solid(outline, default, new(Reach, 0.02f, Reach), paints.Beam, new(0, -90, -MathF.Atan2(LampHeight, Reach) * Maths.Degrees));

        var half = 0.98f * MathF.Tan(MathF.PI / sectors);
        for (var i = 0; i < sectors; i++)
            tower.Part("Sector", new(0, 0.009f, 0), new(0, first - 90 + 360f * (i + 0.5f) / sectors, 0))
                .Grows(LampLit + turn * i / sectors, 0.35f, Ease.OutCubic)
                .Solid(FormattableString.Invariant($"Plate 0,0 1,{-half:0.000} 1,{half:0.000}"), default, new(Reach, 0.001f, Reach),
                    i % 2 == 0 ? paints.Shoal : paints.Tide);
    }
}
