using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Each method whose name begins with `Show` adds one group of scenery pieces.
public sealed partial class SceneryShow
{
    private static readonly Color Warm = new(1, 0.82f, 0.45f);

    private readonly Material stone = Matte("Stone", 0.42f, 0.46f, 0.58f);
    private readonly Material pale = Matte("Pale", 0.86f, 0.88f, 0.93f);
    private readonly Material dark = Matte("Dark", 0.24f, 0.27f, 0.36f);
    private readonly Material blue = Matte("Blue", 0.56f, 0.83f, 1);
    private readonly Material rose = Matte("Rose", 1, 0.62f, 0.66f);
    private readonly Material gold = Matte("Gold", 1, 0.78f, 0.36f);
    private readonly Material leaf = Matte("Leaf", 0.45f, 0.72f, 0.62f);
    private readonly Material light = new(Shaders.ParticleAdditive, "Light") { Color = new(0.5f, 0.36f, 0.16f) };

    private void ShowFlora()
    {
        var flora = new Flora(beat, leaf, rose, pale, gold, dark);
        Func<double, SceneObject>[] plants =
        [
            t => flora.Flower(t, 2, 1.6f, rose), t => flora.Daisy(t, 1.6f, pale),
            t => flora.Mushroom(t - 1, 12, 2.6f, 1.6f, rose, pale), t => flora.Fern(t, 3), t => flora.Sunflower(t - 1, 12, 3, 2, gold),
            t => flora.Lotus(t, 2.6f, pale), t => flora.Tree(t, 6, rose), t => flora.Bush(t - 1, 8, 3, leaf),
            t => flora.Mill(t - 2, 16, 3.4f), t => flora.Trampoline(t + 1, 2.6f, 1.4f), t => flora.Stones(t - 1, 10, 4, 0.9f),
        ];
        Row(plants.Length, 3.2f, 0.5, (t, i) => plants[i](t));
        Along(true, t => Flora.Rainbow([t, t + 0.2, t + 0.4], t + 3, 8), away: 12);
        Add(false, 8, t => flora.Giant(t - 0.6, t, t + 0.6, 12, 2));
        course.Put(Countryside.Birds(time - 1, 5, pale), course.On(time).Straight);
    }

    private void ShowBeach()
    {
        HutPaints hut = new(rose, blue, pale, rose, dark);
        Stand(3,
            t => Beach.Tower(course.Beats(t - 2, t + 5), 3, 2.6f, hut),
            t => Beach.Crab(t - 2, t + 4, beat, 1.6f, rose, pale),
            _ => Beach.Shoal(5, 2.2f, 1, 70, gold),
            _ => Countryside.Waterfall(1, 5, stone, pale));
    }

    private void ShowRides() => Stand(3.6f,
        t => Rides.Ducks(t, beat / 2, 4, 1.2f, dark, gold, rose),
        t => Rides.Train(t, beat, 4, 1, 1, stone, pale, rose, gold, blue),
        t => Rides.Lamp(t, 4, dark, stone, gold));

    private void ShowRobot() => Stand(3, t =>
    {
        var robot = Robot.Build(1.2f, gold, dark, rose, pale, blue);
        var control = robot.Get<RoboController>()!;
        foreach (var (i, figure) in new[] { RoboAnimation.move, RoboAnimation.cheer, RoboAnimation.death }.Index())
            robot.Part("Moment", default)
                .Add<TimeAnimator>(moment => moment.TriggerTime = (float)t - 1.5f + i)
                .OnTriggered.Wire(control, nameof(control.SwitchAnimation), (int)figure);
        var figures = robot.Get<Animator>()!;
        robot.Part("Moment", default).Add<TimeAnimator>().OnReseted.Wire(figures, nameof(figures.Rebind));
        return robot;
    });

    private void ShowFestival()
    {
        Stand(4,
            t => Festival.Pine(t, 1.3f, dark, leaf),
            t => Festival.Rocket(t + 2, new(0, 9, 4), gold, pale),
            t => Festival.SpiritLantern(t, 4, dark, gold, pale, light, Warm),
            t => Festival.Bats(t, 7, new(-16, 12, 24), 12, dark),
            t => Festival.Crackers(1, 3.4f, dark, rose, gold),
            t => Festival.Signs(t, beat, 4, dark, stone, dark, ("-0.5,-0.5 0.5,-0.5 0,0.5", gold), ("-0.5,0 0,-0.5 0.5,0 0,0.5", rose)),
            _ => Festival.Wheel([], 1.2f, dark, gold, rose, pale),
            Guide);

        // Builds a star that moves ahead with the camera for four seconds.
        SceneObject Guide(double time)
        {
            var star = new SceneObject("Guide star");
            var glare = star.Part("Glare", new(0, 9, 30));
            glare.Add<LensFlare>(static flare =>
            {
                flare.Picture = Resources.Load<Sprite>("pictures/glow")!;
                flare.Color = Warm;
                flare.Size = 0.16f;
            });
            var flight = glare.Add<FlareMovement>();
            star.CallsOnce(time, flight, nameof(flight.StartFollow));
            star.CallsOnce(time + 4, flight, nameof(flight.TurnOff));
            return star;
        }
    }

    private void ShowCountryside() => Stand(3,
        t => Countryside.Aspen(1, t, 6, dark, leaf, pale),
        t => Countryside.Cottage(t, 3.6f, 4.6f, pale, rose, gold, dark),
        t => Countryside.Fence(t, 8, pale),
        _ => Countryside.Haystack(0.8f, gold),
        t => Countryside.Cart(t, 2, 8, 1.6f, dark, gold),
        t => Countryside.Seed(t + 1, 1.4f, pale, rose),
        _ => Winter.Sledge(1.6f, rose, dark),
        t => Weather.Snowfall(t, t + 2, new(16, 9, 12), pale));

    // Shows a drawing that becomes real.
    private void ShowSketch()
    {
        var chalk = new Material(Shaders.Wire, "Chalk");
        chalk.SetFloat("_Width", 0.08f);
        Stand(4, t => Countryside.House(t, 3.6f, 4.6f, pale, rose, gold).Drafted(t, chalk));
    }

    private void ShowToys() =>
        Stand(3, t => Toys.Mobile(t - 1, 5, 2.2f, dark, pale, rose), t => Toys.Die(t, 1.6f, pale, rose), t => Toys.Cups(t + 0.8, 1.3f, blue, gold));

    private void ShowBlocks() => Stand(3,
        t => Blocks.Stack(1.3f, gold, blue, t - 1, t + 1.4),
        t => Blocks.Clock(t, 1.8f, 3, false, pale, rose),
        t => Blocks.Clock(t - 1, 1.8f, 3, true, pale, gold));

    // Shows scenery from the kit `Wayside`. Evening comes while the head passes these pieces.
    private void ShowWayside()
    {
        var (from, to) = (time, time + 6);
        SceneObject[] beacons = [.. Enumerable.Range(0, 4).Select(_ => Wayside.Beacon(to + 1, 2.6f, dark, light, Warm))];
        Stand(3, _ => beacons[0], _ => Wayside.Barrier(5, stone, pale, rose), _ => Wayside.Geyser(3.4f, stone, pale),
            _ => beacons[1], t => Wayside.Semaphore(course.Beats(t - 3, t + 4, every: 2), 5, dark, rose),
            _ => Wayside.Chute(5, blue, pale), _ => beacons[2], _ => Wayside.Barrier(4, stone, pale, blue), _ => beacons[3]);
        var balloon = new SceneObject("Balloon");
        balloon.Solid("Sphere 12", default, new(1.2f), rose);
        Add(true, 3, _ => balloon.Escorts(Runner, 1.4f, from + Lead, to));
        course.Put(Wayside.Evening(from + Lead, to + Lead, new(16, -60, 0), beacons[1].Find<RendererData>()!, beacons[3].Find<RendererData>()!),
            course.On(from));
        // The hills appear only if the window is wider than high at the start.
        foreach (var isLeft in new[] { true, false })
        {
            var hill = new SceneObject("Hill");
            hill.Solid("Cone 7", new(0, 3, 0), new(20, 6, 20), stone).Get<MeshRenderer>()!.IsEnabled = false;
            hill.Add<WidescreenCheckEnabler>();
            course.Put(hill, course.OnGround(from + 3, isLeft, 30));
        }
    }

    // Shows the directions of a model's surface as coloured lines.
    private void ShowFacings() => Stand(3, _ =>
    {
        var thing = new SceneObject("Facings");
        var model = thing.Solid("Cylinder 12", new(0, 1.2f, 0), new(2, 2.4f, 2), pale);
        var facings = model.Add<ModelTBNShow>(static facings => (facings.tbnLen, facings.maxShowNum) = (0.5f, 200));
        foreach (var lines in facings.Lines.GroupBy(static line => line.Color))
            thing.Part("Lines", default).Add<MeshRenderer>(drawn =>
                (drawn.Mesh, drawn.SharedMaterial) = (Mesh.Lines([.. lines.SelectMany(static line => new[] { line.From, line.To })]),
                    new(Shaders.Wire, "Facings") { Color = lines.Key }));
        return thing;
    });
}
