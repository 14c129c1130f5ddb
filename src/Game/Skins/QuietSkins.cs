namespace Segno.Game;

/// <summary>What the head of a skin does on the line.</summary>
public class CustomizedHead : Component
{
    public virtual void Clear() { }
    public virtual void HeroStarted() { }
    public virtual void HeroStopped(bool clear) { }
}

/// <summary>Puts a hat on a head.</summary>
public sealed class HatLoader : Component
{
    public void setHatShowORHide(bool show) { }
}

/// <summary>A part of a head that only some levels show.</summary>
public sealed class LevelExclusiveLineElement : Component;

/// <summary>Sells skins; the shop is closed.</summary>
public sealed class SkinShopController : Singleton<SkinShopController>
{
    public void Initialize() { }
    public void OpenShop() { }
    public bool SelectHead(LineCustomizationNames type) => false;
    public bool BuyHead(LineCustomizationNames type) => false;
}

/// <summary>The hat that the line wears; it has none.</summary>
public sealed class HatSelectionModel : Singleton<HatSelectionModel>
{
    public HatType CurrentHat => HatType.None;
    public HatType GetSavedHat() => HatType.None;
    public void Prepare() { }
}

/// <summary>The small line that shows a skin before it is worn.</summary>
public sealed class LinePreviewCharacter : Component
{
    public Signal<GameCharacter.DIRECTION> OnDirectionChanged = new();

    public GameCharacter.DIRECTION direction => GameCharacter.DIRECTION.RIGHT;
}
