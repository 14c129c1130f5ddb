namespace Segno.Game;

/// <summary>The turning cubes that stand for the skins. They come and go with the state of the game, and may have another place before each level.</summary>
public sealed class HeadShopButton : Component
{
    private Vector3 startLocalPosition;
    private Vector3 startEulerAngles;
    private Vector3 startLocalScale;
    private RectTransform? imageRect;
    private RectTransform? canvasRect;

    /// <summary>Sees the cubes; without one the camera of the game.</summary>
    [Authored] public Camera? camera;
    [Authored] public AnimContainer? anim;

    /// <summary>Without any it is always there.</summary>
    [Authored] public List<GameState> showOnStates = [];
    [Authored] public List<PosPerLevel> posPerLevel = [];

    /// <summary>Degrees a frame about its own axes.</summary>
    [Authored] public Vector3 rotationSpeed = new(0, 0.3f, 0);

    /// <summary>The last one turns.</summary>
    [Authored] public Transform[] cubes = [];

    /// <summary>Turns the other way.</summary>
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
        if (posPerLevel.Find(place => place.level == level.OrNone()?.LevelInAppName) is { } own)
            (Transform.LocalPosition, Transform.LocalScale) = (own.localPosition, own.localScale);
    }

    /// <summary>Its place before one level.</summary>
    [Authored]
    public sealed class PosPerLevel
    {
        public LevelInAppName level;
        public Vector3 localPosition;
        public Vector3 localScale = Vector3.One;
    }
}
