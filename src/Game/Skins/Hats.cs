/*
 * Builds five hats out of simple solids, and for each a flat picture that holds the same model.
 * The Template attributes give the paths of the results. A hat stands with its foot near its
 * origin, since HatLoader hangs it on the head with zero offset and a scale of one. The picture
 * methods build a fresh hat and hand it to PictureOf, which scales and centres it.
 */
namespace Segno.Game;

/// <summary>Creates the hats for a head that is one unit wide, and their images for the interface.</summary>
internal static class Hats
{
    // The largest size of a hat in its image, in interface units. `PictureAngles` tilts the hats towards the player.
    private static readonly Vector2 PictureSize = new(180, 132);
    private static readonly Vector3 PictureAngles = new(-20, 0, 0);

    [Template("Decorate/SantaHat/Hat")]
    internal static SceneObject Santa()
    {
        var hat = new SceneObject("SantaHat");
        var (red, white) = (HeadPaint.Matte("D8343F"), HeadPaint.Matte("F7F3EE"));
        hat.Solid("Torus", new(0, 0.05f, 0), new(1.02f, 0.9f, 1.02f), white);
        hat.Solid("Cone", new(0, 0.42f, 0), new(0.84f, 0.8f, 0.84f), red);
        // The bent end is a part of its own, so the cone and the bobble below it are placed along
        // its tilted axis and lean over together.
        var tip = hat.Part("Tip", new(0, 0.74f, 0), new(0, 0, -62));
        tip.Solid("Cone", new(0, 0.2f, 0), new(0.3f, 0.5f, 0.3f), red);
        tip.Solid("Sphere", new(0, 0.5f, 0), new(0.26f), white);
        return hat;
    }

    [Template("Decorate/BambooDragonfly/Hat")]
    internal static SceneObject Propeller()
    {
        var hat = new SceneObject("BambooDragonfly");
        var (yellow, green, stick) = (HeadPaint.Matte("F2C14E"), HeadPaint.Matte("3FA66B"), HeadPaint.Matte("F7F3EE"));
        hat.Solid("Turned 0,0 0.44,0 0.43,0.14 0.35,0.3 0.2,0.41 0,0.45", default, Vector3.One, yellow);
        hat.Solid("Cylinder", new(0, 0.04f, 0), new(1.06f, 0.07f, 1.06f), green);
        hat.Solid("Cylinder", new(0, 0.5f, 0), new(0.08f, 0.5f, 0.08f), stick);
        // The blades hang on their own part at the top of the stick, so that Rotate turns them and
        // leaves the cap still. Their opposite pitch of 18 degrees makes them look like a
        // propeller.
        var blades = hat.Part("Blades", new(0, 0.76f, 0));
        blades.Solid("Cube", new(0.32f, 0, 0), new(0.6f, 0.05f, 0.2f), green, new(18, 0, 0));
        blades.Solid("Cube", new(-0.32f, 0, 0), new(0.6f, 0.05f, 0.2f), green, new(-18, 0, 0));
        blades.Add<Rotate>(static turn =>
        {
            turn.rotate = new(0, 360, 0);
            turn.duration = 0.8f;
            // Linear keeps the speed even, so one full turn runs into the next without a visible
            // halt.
            turn.easeType = Ease.Linear;
            turn.loop = true;
            turn.startOnEnable = true;
        });
        return hat;
    }

    [Template("Decorate/CylinderHat/Hat")]
    internal static SceneObject Top()
    {
        var hat = new SceneObject("CylinderHat");
        var (black, band) = (HeadPaint.Matte("2B2A33"), HeadPaint.Matte("C2374A"));
        hat.Solid("Cylinder", new(0, 0.03f, 0), new(1.2f, 0.07f, 1.2f), black);
        hat.Solid("Cylinder", new(0, 0.42f, 0), new(0.76f, 0.78f, 0.76f), black);
        // Slightly wider than the crown, 0.79 against 0.76, or the band would vanish inside it.
        hat.Solid("Cylinder", new(0, 0.16f, 0), new(0.79f, 0.16f, 0.79f), band);
        return hat;
    }

    [Template("Decorate/Sombrero/Hat")]
    internal static SceneObject Sombrero()
    {
        var hat = new SceneObject("Sombrero");
        var (straw, rim) = (HeadPaint.Matte("E9BE6A"), HeadPaint.Matte("D1495B"));
        hat.Solid("Cylinder", new(0, 0.03f, 0), new(1.6f, 0.06f, 1.6f), straw);
        hat.Solid("Torus", new(0, 0.08f, 0), new(1.66f, 0.4f, 1.66f), rim);
        hat.Solid("Cone", new(0, 0.36f, 0), new(0.74f, 0.66f, 0.74f), straw);
        hat.Solid("Cylinder", new(0, 0.12f, 0), new(0.7f, 0.12f, 0.7f), rim);
        return hat;
    }

    [Template("Decorate/Wizardhat/Hat")]
    internal static SceneObject Wizard()
    {
        var hat = new SceneObject("Wizardhat");
        var (blue, gold) = (HeadPaint.Matte("4B3FA8"), HeadPaint.Matte("FFD75E"));
        hat.Solid("Cylinder", new(0, 0.03f, 0), new(1.3f, 0.06f, 1.3f), blue);
        hat.Solid("Cone", new(0, 0.6f, 0), new(0.8f, 1.2f, 0.8f), blue);
        hat.Solid("Cylinder", new(0, 0.11f, 0), new(0.8f, 0.1f, 0.8f), gold);
        // Leans with the side of the cone: 1.2 high over a radius of 0.4 gives a slope of about 72
        // degrees.
        hat.Solid("Star 5", new(0, 0.46f, -0.3f), new(0.26f, 0.06f, 0.26f), gold, new(-72, 0, 0));
        return hat;
    }

    /// <summary>
    /// The three numbers are measured by hand for this model, so a change to its shape needs new
    /// ones here.
    /// </summary>
    [Template("Decorate/SantaHat/HatThumb"), Template("Decorate/SantaHat/HatThumbNOBG")]
    internal static SceneObject SantaPicture() => PictureOf(Santa(), 1.2f, -0.2f, 1);

    [Template("Decorate/BambooDragonfly/HatThumb"), Template("Decorate/BambooDragonfly/HatThumbNOBG")]
    internal static SceneObject PropellerPicture() => PictureOf(Propeller(), 1.24f, -0.18f, 0.81f);

    [Template("Decorate/CylinderHat/HatThumb"), Template("Decorate/CylinderHat/HatThumbNOBG")]
    internal static SceneObject TopPicture() => PictureOf(Top(), 1.2f, -0.2f, 0.89f);

    [Template("Decorate/Sombrero/HatThumb"), Template("Decorate/Sombrero/HatThumbNOBG")]
    internal static SceneObject SombreroPicture() => PictureOf(Sombrero(), 1.66f, -0.28f, 0.66f);

    [Template("Decorate/Wizardhat/HatThumb"), Template("Decorate/Wizardhat/HatThumbNOBG")]
    internal static SceneObject WizardPicture() => PictureOf(Wizard(), 1.3f, -0.22f, 1.13f);

    // Creates the image of a hat. `width` is the width of the hat. `foot` and `tip` are the heights of its lowest and highest point as seen in the
    // image. All three use the hat's own units.
    private static SceneObject PictureOf(SceneObject hat, float width, float foot, float tip)
    {
        var root = SceneObject.Rect(hat.Name + "Thumb");
        // The tighter of the two limits wins, so the hat keeps its proportions. Santa's is height:
        // min(180 / 1.2, 132 / 1.2) = 110. The sombrero's is width: 180 / 1.66, about 108.
        var size = Math.Min(PictureSize.X / width, PictureSize.Y / (tip - foot));
        // Moves the middle between foot and tip to the centre of the image; for Santa that is 0.4
        // * 110 = 44 units down.
        var stage = root.Part("Stage", new(0, -(tip + foot) / 2 * size, 0), PictureAngles);
        stage.Transform.LocalScale = new(size);
        // The hat has to take on the tilt and scale of the stage, which keeping its world pose
        // would cancel.
        hat.SetParent(stage, keepWorldPose: false);
        return root;
    }
}
