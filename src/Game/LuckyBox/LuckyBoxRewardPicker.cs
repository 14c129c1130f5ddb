namespace Segno.Game;

/// <summary>
/// Chooses the skins that the lucky box gives: first the cheapest, then the dearer ones, then skins that coins cannot buy, and premium skins last.
/// </summary>
public sealed class LuckyBoxRewardPicker : Singleton<LuckyBoxRewardPicker>
{
    private List<List<LineCustomizationSettings>>? skinTiers;

    /// <summary>The locked skins that the box can give, in groups. The box gives the first group first.</summary>
    public IReadOnlyList<IReadOnlyList<LineCustomizationSettings>> SkinTiers
    {
        get
        {
            skinTiers ??= BuildTiers();
            foreach (var tier in skinTiers) tier.RemoveAll(static skin => skin.IsUnlocked);
            skinTiers.RemoveAll(static tier => tier.Count == 0);
            return skinTiers;
        }
    }

    public bool HasSkinReward => SkinTiers.Count > 0;

    /// <summary>Unlocks a random skin of the first group in <see cref="SkinTiers"/> and returns it; returns null if the box has no skin left.</summary>
    public LineUnlockParams? PickSkinReward()
    {
        if (!HasSkinReward) return null;
        var cheapest = SkinTiers[0];
        var skin = cheapest[Chance.Range(0, cheapest.Count)].Type;
        LineCustomizationController.Instance?.Unlock(skin, UnlockLineSource.LuckyBox);
        return new(skin, UnlockLineSource.LuckyBox);
    }

    private static List<List<LineCustomizationSettings>> BuildTiers()
    {
        var tiers = new List<List<LineCustomizationSettings>>();
        var premium = new List<LineCustomizationSettings>();
        foreach (var skin in LineCustomizationController.Instance?.LockedHeads ?? [])
        {
            if (!skin.AvailableFromLuckyBox || skin.IsSpecial) continue;
            if (skin.IsPremium) premium.Add(skin);
            else if (tiers.Count > 0 && tiers[^1][0].Price == skin.Price) tiers[^1].Add(skin);
            else tiers.Add([skin]);
        }

        if (premium.Count > 0) tiers.Add(premium);
        return tiers;
    }
}
