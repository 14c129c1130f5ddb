namespace Segno.Game;

/// <summary>The rotating cubes on the button of the skin shop. Their position can differ for each level.</summary>
public sealed class HeadShopButton : Component
{
    private Vector3 startLocalPosition;
    private Vector3 startEulerAngles;
    private Vector3 startLocalScale;
    private RectTransform? imageRect;
    private RectTransform? canvasRect;

    /// <summary>The camera that renders the cubes. If it is null, the main camera is used.</summary>
    [Authored] public Camera? camera;
    [Authored] public AnimContainer? anim;

    /// <summary>The states in which the cubes are shown. If the list is empty, the state does not matter.</summary>
    [Authored] public List<GameState> showOnStates = [];
    [Authored] public List<PosPerLevel> posPerLevel = [];

    /// <summary>Degrees per frame around the object's own axes.</summary>
    [Authored] public Vector3 rotationSpeed = new(0, 0.3f, 0);

    /// <summary>The cubes; only the last one rotates.</summary>
    [Authored] public Transform[] cubes = [];

    /// <summary>A cube that rotates in the opposite direction.</summary>
    [Authored] public Transform? insideCube;

    protected override void Start()
    {
        if (camera == null) camera = CameraHolder.INSTANCE?.MainCamera;
        startLocalPosition = Transform.LocalPosition;
        startEulerAngles = Transform.EulerAngles;
        startLocalScale = Transform.LocalScale;
        if (LevelsButtonsController.Instance is { } menu) Listen(menu.OnLevelChangedFadeCompletedEvent, OnLevelChanged);
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
    }

    protected override void Update()
    {
        cubes[^1].Rotate(rotationSpeed);
        if (insideCube != null) insideCube.Rotate(-rotationSpeed);
        if (imageRect == null && HeadShopButtonImage.Instance is { } image)
            (imageRect, canvasRect) = (image.SceneObject.RectTransform, World.FindByTag("MainUICanvas")?.RectTransform);
        if (imageRect == null || canvasRect == null || camera == null) return;
        var share = camera.WorldToViewport(Transform.Position);
        imageRect.AnchoredPosition = (new Vector2(share.X, share.Y) - canvasRect.Pivot) * canvasRect.Size;
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (showOnStates.Count == 0) return;
        var isShown = showOnStates.Contains(state);
        if (anim == null)
        {
            SceneObject.IsActive = isShown;
            return;
        }

        IsEnabled = isShown;
        if (isShown) anim.StartAnim();
        else anim.StopAnim(false);
    }

    private void OnLevelChanged(LevelBase? level)
    {
        if (anim != null) anim.StartAnim();
        Transform.LocalPosition = startLocalPosition;
        Transform.LocalEulerAngles = startEulerAngles;
        Transform.LocalScale = startLocalScale;
        if (posPerLevel.Find(place => place.level == level.OrNull()?.LevelInAppName) is { } own)
            (Transform.LocalPosition, Transform.LocalScale) = (own.localPosition, own.localScale);
    }

    /// <summary>The position and scale of the cubes for one level.</summary>
    [Authored]
    public sealed class PosPerLevel
    {
        public LevelInAppName level;
        public Vector3 localPosition;
        public Vector3 localScale = Vector3.One;
    }
}
