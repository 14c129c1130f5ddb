/*
 * Builds the Frankenstein skin, whose body is moved by a controller instead of animation clips.
 * Make nests the steering column and the rider in the vehicle, hands these transforms and the
 * head's Lag to FrankensteinHeroController, and wires the head's signals to it, from start to
 * clear. Thumb removes that controller, and there is no animator, so the interface model stands
 * still.
 */
namespace Segno.Game;

/// <summary>Frankenstein's monster on two wheels. The tail of the line looks as if it were sewn together.</summary>
internal static class FrankensteinLook
{
    private const string Green = "74C25A";
    private const string Purple = "5A3A78";

    public static SkinTail Tail() => new SkinTail(Purple, Green).Rail(0, 0, 0.68f, 0.44f).Rail(1, 0.43f, 0.18f, 0.34f)
        .Knot(2, "Cylinder 6", new(0, -0.1f, 0), new(0.8f, 0.5f, 0.8f)).Knot(1, "Cylinder 10", new(0, 0.1f, 0), new(0.36f, 0.4f, 0.36f));

    [Template("Heads/Frankenstein")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/FrankensteinThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    /// <summary>
    /// DragonHead takes the place of the CustomizedHead used by the other skins here; the signals
    /// wired below are read from it.
    /// </summary>
    private static HeadBuilder<DragonHead> Make()
    {
        var head = new HeadBuilder<DragonHead>("Frankenstein");
        var (skin, hair, steel, coat) = (HeadPaint.Matte(Green), HeadPaint.Matte("262233"), HeadPaint.Glossy("C3CBD8"), HeadPaint.Matte(Purple));
        var vehicle = head.Body.Part("Vehicle", new(0, -0.3f, 0));
        vehicle.Solid("Cube", default, new(0.9f, 0.14f, 0.5f), steel);
        // The quarter turn about z lays the cylinder's axis across the vehicle, so that it stands
        // as a wheel.
        foreach (var side in (int[])[-1, 1]) vehicle.Solid("Cylinder 14", new(side * 0.58f, 0.06f, 0), new(0.72f, 0.22f, 0.72f), hair, new(0, 0, 90));
        var column = vehicle.Part("Column", new(0, 0, 0.24f));
        column.Solid("Cube", new(0, 0.4f, 0), new(0.09f, 0.9f, 0.09f), steel);
        column.Solid("Cube", new(0, 0.84f, 0), new(0.9f, 0.1f, 0.1f), steel);

        var rider = vehicle.Part("Rider", new(0, 0.08f, -0.06f));
        rider.Solid("Cube", new(0, 0.34f, 0), new(0.66f, 0.6f, 0.42f), coat);
        // One pass per side mirrors an arm, a neck bolt and an eye. The eyes sit at z 0.42 because
        // the front of the head lies at 0.4; further back they would sink into it.
        foreach (var side in (int[])[-1, 1])
        {
            rider.Solid("Cube", new(side * 0.42f, 0.48f, 0.2f), new(0.18f, 0.18f, 0.56f), skin);
            rider.Solid("Cylinder 8", new(side * 0.52f, 0.84f, 0), new(0.2f, 0.2f, 0.2f), steel, new(0, 0, 90));
            rider.Solid("Cube", new(side * 0.2f, 1.1f, 0.42f), new(0.18f, 0.16f, 0.06f), HeadPaint.Matte("FFFFFF"));
        }

        rider.Solid("Cube", new(0, 1.06f, 0), new(0.92f, 0.86f, 0.8f), skin);
        rider.Solid("Cube", new(0, 1.52f, -0.1f), new(0.74f, 0.16f, 0.56f), hair);
        rider.Solid("Cube", new(0.2f, 1.36f, 0.4f), new(0.06f, 0.3f, 0.04f), HeadPaint.Matte("D1383F"), new(0, 0, 24));

        // The controller gets the transforms of parts built above, so it has to be added after
        // them. Moving the vehicle also carries the column and the rider, which are its children.
        var ride = head.Body.Add<FrankensteinHeroController>(ride =>
        {
            ride.dirRotHead = head.Lag;
            ride.rotAngleMultipler = -0.7f;
            ride.rotSpeed = 14;
            ride.Frank = rider.Transform;
            ride.Seegway = vehicle.Transform;
            ride.seegwayStaer = column.Transform;
        });
        head.Head.OnHeroStarted.Wire(ride, nameof(ride.Play));
        head.Head.OnHeroStopped.Wire(ride, nameof(ride.Stop));
        head.Head.OnKilled.Wire(ride, nameof(ride.Kill));
        head.Head.OnBackgroundLeaved.Wire(ride, nameof(ride.BackgroundLeaved));
        head.Head.OnBackgroundTouched.Wire(ride, nameof(ride.BackgroundTouched));
        head.Head.OnClear.Wire(ride, nameof(ride.Reset));
        head.Burst(head.Head.OnDirectionChanged, 4, 0.4f, 0.4f).Pictures("bolt", "B6FF5C", "FFFFFF");
        // A piece drops about every 1.1 units. Sizes from 0.56 to 0.8 make the 1.4 long mesh 0.78
        // to 1.12 long, so the pieces nearly meet and read as a seam.
        var stitches = head.Strew(0.9f, 2.6f, 0.8f).From(new(0, -0.04f, -0.8f)).Shows(Stitch(), Purple).Standing().Growing();
        head.Root.Add<ModuleCharacter>(seam => (seam.pss, seam.resultTransform) = ([stitches], stitches.Transform));
        return head;
    }

    // A piece of the seam with a thread across it.
    private static Mesh Stitch() =>
        Mesh.Join([(Mesh.Shape("Cube"), Matrix4x4.CreateScale(0.14f, 0.1f, 1.4f)), (Mesh.Shape("Cube"), Matrix4x4.CreateScale(0.7f, 0.12f, 0.16f))]);
}
