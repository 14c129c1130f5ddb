namespace Segno.Game;

/// <summary>One skin of the line.</summary>
public sealed partial class LineCustomizationSettings : Component
{
    /// <summary>The mesh of a straight piece of the tail. `Ending`, despite its name, is the mesh at the start of each piece, for example at a turn.</summary>
    [Authored] public Mesh Line = null!;
    [Authored] public Mesh Ending = null!;

    /// <summary>The materials for the parts of `Line`. `EndingMaterials` are those for `Ending`.</summary>
    [Authored] public Material[] LineMaterials = [];
    [Authored] public Material[] EndingMaterials = [];

    /// <summary>Loads the head, which becomes the first child of the loader's object.</summary>
    [Authored] public PrefabLoader Head = null!;
    [Authored] public LineCustomizationNames Type;

    /// <summary>The price in coins; 0 means free, -1 not for sale.</summary>
    [Authored] public int Price;

    /// <summary>
    /// The text that stands in the price list instead of a price, such as "only_for_an_event". Coins cannot buy a skin with such a text. Empty if the
    /// list gives a price.
    /// </summary>
    [Authored] public string AvailabilityLabel = "";

    /// <summary>The text key of the skin's name. With the suffix "_info" it is the key of the description.</summary>
    [Authored] public string KeyName = "";
    [Authored] public SpecialEventType forEvent = SpecialEventType.CHRISTMAS;

    /// <summary>The largest scale of the cubes that burst from a dying head.</summary>
    [Authored] public float KillEffectScale = 1;

    /// <summary>For each hat, from <see cref="HatType.SantaHat"/> on: whether the head can wear it.</summary>
    [Authored] public bool[] canHats = [];

    /// <summary>The path of the template with a small model of the head.</summary>
    public string ThumbnailPath => Head.OriginPrefabPath + "Thumb";

    public void Load(Action? onCompleted) => Head.Load(() => HeadLoaded(onCompleted), null);

    public void Reset()
    {
        Head.Unload();
        PutHead(SceneObject);
    }

    /// <summary>Attaches the head to `parent`, centred and without rotation.</summary>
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
