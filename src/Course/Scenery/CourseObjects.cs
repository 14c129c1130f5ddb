/*
 * Builds two templates in code, each a root object with a trigger box, sparks and a `Diamont` or
 * `Star` component that gets its assets or parts here. Both take their particles from `AddSparks`,
 * which returns the system so that a caller can still alter it. Materials come from `Load`, so a
 * missing one stops the build with an exception.
 */
namespace Segno.Game;

/// <summary>Creates the diamonds and the crowns on a course.</summary>
internal static class CourseObjects
{
    private const int CrownPoints = 5;
    private const float CrownWidth = 1.6f;

    [Template("Course/Diamond", IsForLevels = true)]
    internal static SceneObject BuildDiamond()
    {
        var root = new SceneObject("Diamond");
        // This scale also applies to the collider on the same object: its size of 2 becomes 1.8 by
        // 2.6 by 1.8 units.
        root.Transform.LocalScale = new(0.9f, 1.3f, 0.9f);
        // The collider is larger than the diamond, so that it is easy to collect.
        root.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(2), true));
        AddSparks(root, "Diamond");
        root.Add<Diamont>(diamond =>
        {
            diamond.DiamontMesh = Mesh.Shape("Crystal 6");
            diamond.CheckPointMat = Load("Diamond");
            diamond.GemCollectSound = "Diamond";
        });
        return root;
    }

    [Template("Course/Crown", IsForLevels = true)]
    internal static SceneObject BuildCrown()
    {
        var root = new SceneObject("Crown");
        root.Add<BoxCollider>(box => box.SetTrigger(center: new(0, 1, 0), size: new(4, 2, 1)));

        var crown = new SceneObject("Mesh", root);
        crown.Transform.LocalPosition = new(0, 1.1f, 0);
        crown.Transform.LocalScale = new(CrownWidth, 0.5f, CrownWidth);
        crown.Dress("Prism 10", Load("Crown"));
        for (var i = 0; i < CrownPoints; i++)
        {
            var point = new SceneObject("Point", crown);
            var angle = MathF.Tau * i / CrownPoints;
            // The points stand 72 degrees apart. Their positions are in the scaled space of the
            // crown, so the radius of 0.36 becomes 0.36 * 1.6 = 0.576 units, and the height of 1
            // becomes 0.5 above the crown's centre.
            point.Transform.LocalPosition = new(MathF.Cos(angle) * 0.36f, 1, MathF.Sin(angle) * 0.36f);
            point.Transform.LocalScale = new(0.3f, 1.2f, 0.3f);
            point.Dress("Cone 5", Load("Crown"));
        }

        // The sign is on the floor a little ahead, and lights up when the crown is collected.
        var sign = new SceneObject("Sign", root);
        sign.Transform.LocalPosition = new(0, 0.03f, 2.2f);
        sign.Transform.LocalEulerAngles = new(90, 0, 0);
        sign.Transform.LocalScale = new(1.6f);
        // Both pictures show the same sprite at the same place. Only this opaque one is passed to
        // `Star`; the faint one stays independent of it.
        var lit = AddPicture(sign, "Lit", 1);
        AddPicture(sign, "CrownOutline", 0.25f);

        // The overrides below turn the single burst into a steady stream. `PlaysOnAwake` stays
        // false, so the aura waits until it is played.
        var aura = AddSparks(root, "Crown", "Aura");
        aura.IsLooping = true;
        aura.RateOverTime = 40;
        aura.Gravity = 0;
        aura.Bursts = [];
        root.Add<Star>(star =>
        {
            star.crownMesh = crown;
            star.crownRenderer = lit;
            star.Aura = aura;
        });
        return root;
    }

    internal static ParticleSystem AddSparks(SceneObject parent, string material, string name = "Sparks")
    {
        var sparks = new SceneObject(name, parent).Add<ParticleSystem>();
        sparks.PlaysOnAwake = false;
        sparks.IsLooping = false;
        sparks.Duration = 0.5f;
        sparks.RateOverTime = 0;
        sparks.Bursts = [new(0, 14)];
        sparks.SetStart(lifetime: new(0.4f, 0.8f), speed: new(2, 5), size: new(0.12f, 0.28f));
        sparks.SetEmitter(EmitterShape.Sphere, new(0.4f));
        sparks.Gravity = 8;
        // Each spark shrinks from full size to nothing over its lifetime, slowly at first and
        // fastest at the end.
        sparks.SizeOverLife = new([new(0, 1, 0, 0), new(1, 0, -2, 0)]);
        sparks.StartColor = Load(material).Color;
        return sparks;
    }

    private static SpriteRenderer AddPicture(SceneObject parent, string name, float alpha) =>
        new SceneObject(name, parent)
            .Add<SpriteRenderer>(picture => (picture.Sprite, picture.Color) = (Resources.Load<Sprite>("pictures/crown"), Load("Crown").Color.WithAlpha(alpha)));

    internal static Material Load(string name) =>
        Resources.Load<Material>("materials/" + name) ?? throw new FileNotFoundException($"there is no material {name}");
}
