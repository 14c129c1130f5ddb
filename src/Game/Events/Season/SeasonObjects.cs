using static Segno.Game.CourseObjects;

namespace Segno.Game;

/// <summary>Creates the objects that events add to a course.</summary>
internal static class SeasonObjects
{
    /// <summary>Creates a drop, the gem that the line collects during the drops event.</summary>
    [Template("Course/SpecialGem", IsForLevels = true)]
    internal static SceneObject BuildSpecialGem()
    {
        var root = new SceneObject("SpecialGem");
        root.Add<BoxCollider>(static box => (box.Size, box.IsTrigger) = (new(2), true));
        var drop = new SceneObject("Mesh", root);
        drop.Transform.LocalScale = new(1.15f);
        var look = drop.Add<MeshRenderer>(static renderer => (renderer.Mesh, renderer.SharedMaterial) = (Mesh.Shape("Sphere"), Load("Drop")));
        // The cone continues the surface of the sphere smoothly.
        var tip = new SceneObject("Tip", drop);
        (tip.Transform.LocalPosition, tip.Transform.LocalScale) = (new(0, 0.68f, 0), new(0.9f, 0.93f, 0.9f));
        tip.Dress("Cone 16", look.SharedMaterial);
        var sparks = AddSparks(root, "Drop");
        root.Add<SpecialGemsItem>(gem =>
        {
            gem.Itemtype = SpecialGemsItemType.DROPWATER;
            gem.look = drop;
            gem.ItemEffects = sparks;
        });
        return root;
    }
}
