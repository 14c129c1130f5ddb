namespace Segno.Game;

/// <summary>The tabs at the bottom of the menu. A marker slides to the open tab, and swipes open the neighbouring tabs.</summary>
public sealed class BottomBarButtons : Component
{
    private const float MaxDrift = 15;
    private const float SwipeLength = 50;

    private readonly List<Button> buttons = [];
    private TextTranslator[] labels = [];
    private Tween? selectTween;
    private Vector2 swipeStartPos;
    private int currentIndex = -1;
    private bool isSwiping;
    private bool isShown;

    /// <summary>The positions of the marker by state of the game. If the state of a tab has no entry, the marker moves to the tab itself.</summary>
    [Authored] public List<PosOnState> positionParams = [];

    /// <summary>The duration of the marker's movement in seconds.</summary>
    [Authored] public float selectDuration = 0.3f;

    /// <summary>The marker behind the icon of the open tab.</summary>
    [Authored] public RectTransform? selectedObject;
    [Authored] public RectTransform? parentWithButtons;
    [Authored] public bool canSlide = true;

    protected override void Awake()
    {
        if (selectedObject != null && parentWithButtons != null)
        {
            CollectTabs(parentWithButtons.SceneObject);
            Listen(GameController.Instance.StateChanged, OnGameStateChanged);
            Listen(SafeAreaController.Instance.SafeAreaInitDoneEvent, OnSafeAreaInitDone);
        }

        if (SceneObject.Get<UiAnimation>() is not { } panel) return;
        Listen(panel.OnShow, OnPanelShown);
        Listen(panel.OnHide, OnPanelHidden);
    }

    protected override void Start()
    {
        foreach (var label in labels)
            if (label != null) label.SceneObject.IsActive = true;
    }

    protected override void Update()
    {
        if (!canSlide || !isShown) return;
        if (Input.PointerDown)
            (isSwiping, swipeStartPos) = (!MovesSideways(Input.PointerPosition) && !buttons.Exists(static tab => tab.IsCovered), Input.PointerPosition);
        if (Input.PointerUp) isSwiping = false;
        if (!Input.PointerHeld || !isSwiping) return;
        var way = Input.PointerPosition - swipeStartPos;
        if (MathF.Abs(way.Y) > MaxDrift) isSwiping = false;
        if (MathF.Abs(way.X) <= SwipeLength) return;
        isSwiping = false;
        // Lock the input for a moment to cancel all presses. A swipe that began on a button must not press it.
        InterfaceInput.Lock().Dispose();
        // The order of the tabs follows the reading direction of the language.
        var next = currentIndex - MathF.Sign(way.X) * (Translator.rightToLeft ? -1 : 1);
        if (next >= 0 && next < buttons.Count) buttons[next].Click();
    }

    // Returns whether a horizontal list is at this position of the screen. The list uses the swipe itself, so the swipe must not open another tab.
    private static bool MovesSideways(Vector2 place) =>
        World.FindAll<ScrollView>().Exists(list => list.IsHorizontal && list.SceneObject.RectTransform.ContainsScreenPoint(place));

    private void CollectTabs(SceneObject parent)
    {
        labels = [.. parent.FindAll<TextTranslator>(includeInactive: true)];
        foreach (var label in labels) label.SceneObject.IsActive = false;

        var tabs = parent.FindAll<ChangeStateButton>(includeInactive: true);
        foreach (var tab in tabs)
        {
            var index = buttons.Count;
            var button = tab.SceneObject.Get<Button>() ?? tab.SceneObject.Add<Button>();
            button.Clicked += () => currentIndex = index;
            buttons.Add(button);
            if (!positionParams.Exists(place => place.state == tab.StateToChange))
                positionParams.Add(new() { state = tab.StateToChange, targetPos = tab.Transform });
        }

        for (var i = 0; i < tabs.Count; i++)
        {
            if (tabs[i].SceneObject.Find<SceneObjectStateActivator>(includeInactive: true) is not { } indicator) continue;
            indicator.statesToActivate.Add(tabs[i].StateToChange);
            var (toPrevious, toNext) = (indicator.SceneObject.Children[0], indicator.SceneObject.Children[1]);
            Forward(toPrevious, i - 1);
            Forward(toNext, i + 1);
        }
    }

    // Makes a press on `part` open the tab at `index`, or removes the part if there is no such tab. The part belongs to a neighbouring tab's indicator,
    // which overlaps the tab.
    private void Forward(SceneObject part, int index)
    {
        if (index < 0 || index >= buttons.Count)
        {
            part.Destroy();
            return;
        }

        if (part.Get<Button>() is not { } button) return;
        var tab = buttons[index];
        button.Clicked += tab.Click;
        button.TargetGraphic = tab.TargetGraphic.OrNull() ?? tab.SceneObject.Get<Graphic>();
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (selectedObject == null || positionParams.Find(place => place.state == state) is not { } place || place.targetPos == null) return;
        selectTween?.Kill();
        selectTween = Tween.AnchoredPosition(this, selectedObject, new(place.targetPos.LocalPosition.X, 0), selectDuration, Axes.X);
    }

    private void OnSafeAreaInitDone()
    {
        SceneObject.IsActive = true;
        Run(PlaceMarker());
    }

    // Moves the marker to the open tab. Waits for the layout first, because the tabs have no positions before.
    private IEnumerator PlaceMarker()
    {
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        OnGameStateChanged(GameController.Instance.CurrentState, []);
    }

    private void OnPanelShown() => isShown = true;

    private void OnPanelHidden() => isShown = false;

    /// <summary>The position of the marker in one state of the game.</summary>
    [Authored]
    public sealed class PosOnState
    {
        public GameState state;
        public Transform targetPos = null!;
    }
}
