namespace Segno.Game;

/// <summary>One skin of the line.</summary>
public sealed class LineCustomizationSettings : Component
{
    [Authored] public Mesh Line = null!;
    [Authored] public Mesh Ending = null!;
    [Authored] public PrefabLoader Head = null!;
    [Authored] public LineCustomizationNames Type;

    /// <summary>In coins; 0 is free, -1 not for sale.</summary>
    [Authored] public int Price;
    [Authored] public string KeyName = "";
    [Authored] public SpecialEventType forEvent = SpecialEventType.CHRISTMAS;
    [Authored] public float KillEffectScale = 1;

    public bool IsUnlocked { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public bool IsUnlockedTemporairly => false;

    public void Load(Action? onCompleted) => throw new NotImplementedException();
    public void Reset() => throw new NotImplementedException();
}
