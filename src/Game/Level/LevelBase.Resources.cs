namespace Segno.Game;

// The content of a level, loaded piece by piece and kept until the player returns to the menu.
public partial class LevelBase
{
    private const float SongLimit = 2;

    private readonly List<PrefabLoader> loadedObjects = [];
    private readonly HashSet<ParticleSystem> steadyEmitters = [];
    private Action? onResoucesLoaded;
    private ColorSetEditor? defouldColorSet;
    private AutoPlayController? autoPlayController;

    /// <summary>Where the line turns, if the course tells.</summary>
    internal AutoPlayController? Way => autoPlayController;
    private Routine? songWait;

    /// <summary>The marks of the course, from which runs can go on.</summary>
    public SavePointsController? SavePoints { get; set; }

    /// <summary>The crowns on the course.</summary>
    public StarsController? starsController { get; private set; }
    public IReadOnlyList<PrefabLoader> LoadedObjectsCollection => loadedObjects;
    public bool AreResourcesLoaded => ContentContainer != null && Loaders.TrueForAll(static loader => !loader.IsEnabled || loader.Loaded);

    private List<PrefabLoader> Loaders => ContentContainer.OrNone()?.FindAll<PrefabLoader>(includeInactive: true) ?? [];

    // The roots of what has been loaded.
    private IEnumerable<SceneObject> Holders => loadedObjects.Select(static loader => loader.ObstacleContainersHolder.OrNone()).OfType<SceneObject>();

    /// <summary>Loads what is missing and calls back once; a failure ends in the menu.</summary>
    public void LoadResources(Action? OnResourcesLoaded)
    {
        onResoucesLoaded = OnResourcesLoaded;
        StageLoan.Instance.Lend();
        var missing = Loaders.FindAll(loader => loader.IsEnabled && !loader.Loaded && !loadedObjects.Contains(loader));
        loadedObjects.AddRange(missing);
        if (missing.Count == 0) PieceLoaded();
        else LevelMemory.BeginLoading();
        foreach (var loader in missing) loader.Load(PieceLoaded, () => LoadFailed(loader));
    }

    public void UnloadResources()
    {
        OnUnloaded.Raise();
        LevelUnloadedEvent.Raise(this);
        foreach (var animator in timeAnimators) Tween.KillAll(animator);
        loadedDiamonts.Clear();
        loadedSpecialGems.Clear();
        // Whatever holds its head goes with the content.
        Haracter.OrNone()?.PutAway();
        foreach (var loader in loadedObjects.FindAll(static loader => loader.AllowUnload))
        {
            if (loader.ObstacleContainersHolder.OrNone() is { } content)
            {
                // What its parts give back as they end comes before the stage is taken back.
                content.IsActive = false;
                obstacleContainers.RemoveAll(container => container.SceneObject == content || container.SceneObject.IsBelow(content));
            }

            loader.Unload();
            loadedObjects.Remove(loader);
        }

        if (defouldColorSet != null && Look is { } look) look.StartColorSet = defouldColorSet;
        defouldColorSet = null;
        timeAnimators.Clear();
        CameraHolder.INSTANCE?.ResetTransform();
        StageLoan.Instance.TakeBack();
        Resources.ReleaseUnused();
        LevelMemory.Tidy();
    }

    private void PieceLoaded()
    {
        if (!AreResourcesLoaded || songWait is { IsRunning: true }) return;
        // The marks need the length of the song: by it they know their percent and their order.
        if (LevelSoundtrackObject != null && !LevelSoundtrackObject.Loaded) songWait = Run(WaitForSong(LevelSoundtrackObject));
        else ContentLoaded();
    }

    private IEnumerator WaitForSong(LevelSoundtrack soundtrack)
    {
        if (!soundtrack.IsPlayingMenuMusic) soundtrack.LoadAndPlayMenuMusic(UnlockINAPPName);
        var end = Clock.RealTime + SongLimit;
        while (!soundtrack.Loaded && Clock.RealTime < end) yield return Wait.NextFrame;
        ContentLoaded();
    }

    private void ContentLoaded()
    {
        World.RunPendingStarts();
        if (StartPosition == null) FindStart();
        if (InitStartPosition == null) InitStartPosition = StartPosition;
        LevelLoadedEvent.Raise(this);
        PlaceCamera();
        CollectLoadedObjects();
        var loaded = onResoucesLoaded;
        onResoucesLoaded = null;
        loaded?.Invoke();
        OnLoaded.Raise();
        NoteSteadyEmitters();
        StageLoan.Instance.Begin();
    }

    private void FindStart()
    {
        var content = loadedObjects.Find(static loader => loader.type == PrefabLoader.LoaderType.Scene).OrNone()?.ObstacleContainersHolder;
        if (content == null) return;
        StartPosition = content.FindAll<PlayerPosition>().Find(static place => place is not SavePosition);
        if (StartPosition != null) StartPosition.SoundtrackPlayDelay = SoundtrackPlayDelay;
        var first = content.FindAll<ColorSetEditor>().Find(static editor => editor.colorSet is { LevelFirstColorSet: true });
        if (first == null || Look is not { } look) return;
        defouldColorSet = look.StartColorSet;
        look.StartColorSet = first;
        look.PreInit();
    }

    private void CollectLoadedObjects()
    {
        AddAnimators(SceneObject);
        ArmBorders();
        foreach (var content in Holders)
        {
            loadedDiamonts.AddRange(content.FindAll<Diamont>().Except(loadedDiamonts));
            loadedSpecialGems.AddRange(content.FindAll<SpecialGemTrigger>().Except(loadedSpecialGems));
            if (SavePoints == null) SavePoints = content.Find<SavePointsController>();
            if (starsController == null) starsController = content.Find<StarsController>();
            foreach (var container in content.FindAll<ObstacleContainer>(ManageDisabledObstacles))
            {
                if (obstacleContainers.Contains(container)) continue;
                obstacleContainers.Add(container);
                container.StartObstacles();
            }

            AddAnimators(content);
        }

        if (SavePoints == null) SavePoints = SceneObject.Find<SavePointsController>();
        SavePoints.OrNone()?.Init(this);
        if (starsController == null) starsController = SceneObject.Find<StarsController>();
        starsController.OrNone()?.Init(this);
        SortAnimators();
        InitDiamonts();
        InitSpecialGems();
        // The course's own way goes before one that was lent to the level.
        autoPlayController = Holders.Append(SceneObject)
            .Select(static content => content.Find<AutoPlayController>(includeInactive: true))
            .FirstOrDefault(static way => way != null);
    }

    private void AddAnimators(SceneObject content)
    {
        foreach (var animator in content.FindAll<TimeAnimator>(includeInactive: true))
        {
            if (timeAnimators.Contains(animator)) continue;
            Guard.Call(animator, this, static (animator, level) => animator.Init(level));
            timeAnimators.Add(animator);
        }
    }

    // Emitters that began in a run end with it; those that played before go on.
    private void ClearParticles()
    {
        foreach (var particles in Emitters())
            if (!steadyEmitters.Contains(particles)) particles.Stop(withChildren: false, clear: true);
    }

    private void NoteSteadyEmitters()
    {
        steadyEmitters.Clear();
        steadyEmitters.UnionWith(Emitters().Where(static particles => particles.IsEmitting));
    }

    private IEnumerable<ParticleSystem> Emitters() =>
        Holders.SelectMany(static content => content.FindAll<ParticleSystem>()).Where(static particles => !particles.PlaysOnAwake);

    // Those of the same moment stay in their order, so that each run goes like the first.
    private void SortAnimators()
    {
        var sorted = timeAnimators.OrderBy(static animator => animator.EffectiveTriggerTime).ToArray();
        timeAnimators.Clear();
        timeAnimators.AddRange(sorted);
    }

    /// <summary>Each border ends one run.</summary>
    internal void ArmBorders()
    {
        foreach (var content in Holders)
            foreach (var border in content.FindAll<LevelBorder>()) border.Enabled = true;
    }

    // A run that waited for its content gets its energy back.
    private void LoadFailed(PrefabLoader loader)
    {
        loadedObjects.Remove(loader);
        onResoucesLoaded = null;
        if (GameController.Instance.CurrentState == GameState.GAMEPLAY) EnergyController.Instance?.AddEnergy(1);
        FadeAnimator.Instance?.Hide();
        LoadingPage.Instance?.Hide();
        GameController.Instance.ChangeState(GameState.MENU);
        LevelsButtonsController.Instance?.mainPanel.OrNone()?.Show();
        LevelsButtonsController.Instance?.bottomBarButtons.OrNone()?.Show();
        MessageBox.Instance.Show(Translator.GetString("Error download"), null);
    }
}
