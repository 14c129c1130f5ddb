namespace Segno.Game;

/// <summary>Dresses the whole line in another material, and in its own again.</summary>
public sealed class HeroMatChanger : Component
{
    /// <summary>The line of the run, unless another is set.</summary>
    [Authored] public GameCharacter? Har;
    [Authored] public Material OriginMat = null!;
    [Authored] public Material NewHeroMat = null!;

    [SceneCallable] public void ChangedMat() => Dress(NewHeroMat);

    [SceneCallable] public void RestoreMat() => Dress(OriginMat);

    private void Dress(Material material)
    {
        var line = Har != null ? Har : GameCharacter.Instance;
        if (line == null) return;
        foreach (var renderer in line.SceneObject.FindAll<Renderer>(includeInactive: true)) renderer.SharedMaterial = material;
    }
}
