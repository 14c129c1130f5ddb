namespace Segno.Game;

/// <summary>One skin of the line.</summary>
public sealed partial class LineCustomizationSettings : Component
{
    /// <summary>Meshes of a piece of the tail and of its end.</summary>
    [Authored] public Mesh Line = null!;
    [Authored] public Mesh Ending = null!;

    /// <summary>For the parts of these meshes.</summary>
    [Authored] public Material[] LineMaterials = [];
    [Authored] public Material[] EndingMaterials = [];

    /// <summary>Loads what the line wears on its head; the first thing below it is the head.</summary>
    [Authored] public PrefabLoader Head = null!;
    [Authored] public LineCustomizationNames Type;

    /// <summary>In coins; 0 is free, -1 not for sale.</summary>
    [Authored] public int Price;

    /// <summary>Why coins cannot buy it; empty if they can.</summary>
    [Authored] public string AvailabilityLabel = "";

    /// <summary>Of its name; with "_info" behind it that of its description.</summary>
    [Authored] public string KeyName = "";
    [Authored] public SpecialEventType forEvent = SpecialEventType.CHRISTMAS;

    /// <summary>Size of the cubes that burst from a dying head.</summary>
    [Authored] public float KillEffectScale = 1;

    /// <summary>Whether the head has room for each hat, from <see cref="HatType.SantaHat"/> on.</summary>
    [Authored] public bool[] canHats = [];

    /// <summary>Of the head's still picture.</summary>
    public string ThumbnailPath => Head.OriginPrefabPath + "Thumb";

    public void Load(Action? onCompleted) => Head.Load(() => HeadLoaded(onCompleted), null);

    public void Reset()
    {
        Head.Unload();
        PutHead(SceneObject);
    }

    /// <summary>Hangs the head below another object, straight in its middle.</summary>
    internal void PutHead(SceneObject parent)
    {
        Head.SceneObject.SetParent(parent, keepWorldPose: false);
        Head.Transform.LocalPosition = Vector3.Zero;
        Head.Transform.LocalRotation = Quaternion.Identity;
    }

    private void HeadLoaded(Action? onCompleted)
    {
        Head.SceneObject.Children[0].Transform.LocalPosition = Vector3.Zero;
        onCompleted?.Invoke();
    }
}
