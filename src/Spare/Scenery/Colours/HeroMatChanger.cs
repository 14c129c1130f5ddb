namespace Segno.Game;

/// <summary>
/// Replaces the first material of each renderer of the line. When the component is disabled, the line gets its previous materials back.
/// </summary>
[ForLevels]
public sealed class HeroMatChanger : Component
{
    private readonly Dictionary<Renderer, Material> worn = [];

    /// <summary>The line to change; if null, the line that the player steers.</summary>
    [Authored] public GameCharacter? Har;
    [Authored] public Material OriginMat = null!;
    [Authored] public Material NewHeroMat = null!;

    [SceneCallable] public void ChangedMat() => Dress(NewHeroMat);

    [SceneCallable] public void RestoreMat() => Dress(OriginMat);

    protected override void OnDisable()
    {
        foreach (var (renderer, material) in worn)
            if (renderer != null) renderer.SharedMaterial = material;
        worn.Clear();
    }

    private void Dress(Material material)
    {
        var line = Har != null ? Har : GameCharacter.Instance;
        if (line == null) return;
        foreach (var renderer in line.SceneObject.FindAll<Renderer>(includeInactive: true))
        {
            worn.TryAdd(renderer, renderer.SharedMaterial);
            renderer.SharedMaterial = material;
        }
    }
}
