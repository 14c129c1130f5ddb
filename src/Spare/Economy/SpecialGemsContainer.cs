namespace Segno.Game;

/// <summary>Hides random gems below this object to limit their number.</summary>
[ForLevels]
public sealed class SpecialGemsContainer : Component
{
    private const float Likelihood = 0.25f;

    private SpecialGemTrigger[] gems = [];
    private bool randomizeGems = true;

    /// <summary>The largest number of gems to show; no limit if below 1.</summary>
    [Authored] public int MaxGems;

    protected override void Awake()
    {
        gems = [.. SceneObject.FindAll<SpecialGemTrigger>()];
        if (randomizeGems && MaxGems >= 1 && MaxGems < gems.Length) Randomize();
        randomizeGems = false;
    }

    private void Randomize()
    {
        foreach (var gem in gems) gem.SceneObject.IsActive = false;
        for (var (i, left) = (0, MaxGems); left > 0; i = (i + 1) % gems.Length)
        {
            if (gems[i].SceneObject.IsActive || Chance.Value >= Likelihood) continue;
            gems[i].SceneObject.IsActive = true;
            left--;
        }
    }
}
