namespace Segno.Game;

// Loads and unloads the content of a level.
public partial class LevelBase
{
    // The longest time in seconds to wait for the song. Slow computers need several seconds to read it.
    private const float SongLimit = 10;

    private readonly List<PrefabLoader> loadedObjects = [];

    // The particle systems that already played before the run, so `ClearParticles` does not stop them.
    private HashSet<ParticleSystem>? steadyEmitters;
    private Action? onResoucesLoaded;
    private ColorSetEditor? defouldColorSet;
    private AutoPlayController? autoPlayController;

    /// <summary>The recorded turns of the course.</summary>
    internal AutoPlayController? Way => autoPlayController;
    private Routine? songWait;

    /// <summary>The checkpoints of the course.</summary>
    public SavePointsController? SavePoints { get; set; }

    /// <summary>Connects the crowns on the course to this level.</summary>
    public StarsController? starsController { get; private set; }
    public IReadOnlyList<PrefabLoader> LoadedObjectsCollection => loadedObjects;
    public bool AreResourcesLoaded => ContentContainer != null && Loaders.TrueForAll(static loader => !loader.IsEnabled || loader.Loaded);

    private List<PrefabLoader> Loaders => ContentContainer.OrNull()?.FindAll<PrefabLoader>(includeInactive: true) ?? [];

    // The root objects of the loaded content.
    private IEnumerable<SceneObject> Holders => loadedObjects.Select(static loader => loader.ObstacleContainersHolder.OrNull()).OfType<SceneObject>();

    /// <summary>Loads missing content, then calls `OnResourcesLoaded`. A second call during loading replaces this callback. If loading fails, the menu opens.</summary>
    public void LoadResources(Action? OnResourcesLoaded)
    {
        onResoucesLoaded = OnResourcesLoaded;
        StageSnapshot.Instance.Lend();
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
        // A vehicle may carry the head of the line. Take it back, or it would be destroyed with the content.
        Haracter.OrNull()?.PutAway();
        foreach (var loader in loadedObjects.FindAll(static loader => loader.AllowUnload))
        {
            if (loader.ObstacleContainersHolder.OrNull() is { } content)
            {
                // Deactivate the content first, so that its components restore shared objects before `StageSnapshot` does.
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
        StageSnapshot.Instance.TakeBack();
        Resources.ReleaseUnused();
        LevelMemory.Tidy();
    }

    private void PieceLoaded()
    {
        if (!AreResourcesLoaded || songWait is { IsRunning: true }) return;
        // Wait for the song: checkpoints need its length to compute their percentage and order.
        if (LevelSoundtrackObject != null && !LevelSoundtrackObject.Loaded) songWait = Run(WaitForSong(LevelSoundtrackObject));
        else ContentLoaded();
    }

    private IEnumerator WaitForSong(LevelSoundtrack soundtrack)
    {
        if (!soundtrack.IsPlayingMenuMusic) soundtrack.LoadAndPlayMenuMusic(UnlockINAPPName);
        var end = Clock.RealTime + SongLimit;
        while (!soundtrack.Loaded && !soundtrack.IsUnreadable && Clock.RealTime < end) yield return Wait.NextFrame;
        if (!soundtrack.IsUnreadable)
        {
            ContentLoaded();
            yield break;
        }

        StopLoading();
        LoadingFailed.Raise();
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
        steadyEmitters = null;
        StageSnapshot.Instance.Begin();
    }

    private void FindStart()
    {
        var content = loadedObjects.Find(static loader => loader.type == PrefabLoader.LoaderType.Scene).OrNull()?.ObstacleContainersHolder;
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
        SavePoints.OrNull()?.Init(this);
        if (starsController == null) starsController = SceneObject.Find<StarsController>();
        starsController.OrNull()?.Init(this);
        SortAnimators();
        InitDiamonts();
        InitSpecialGems();
        // Turns recorded in the course take priority over turns that were added to the level.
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

    // Stops particle systems that were started during a run. Those that played before the run continue.
    private void ClearParticles()
    {
        if (steadyEmitters is not { } steady) return;
        steadyEmitters = null;
        foreach (var particles in Emitters())
            if (!steady.Contains(particles)) particles.Stop(withChildren: false, clear: true);
    }

    private void NoteSteadyEmitters() => steadyEmitters ??= [.. Emitters().Where(static particles => particles.IsEmitting)];

    private IEnumerable<ParticleSystem> Emitters() =>
        Holders.SelectMany(static content => content.FindAll<ParticleSystem>()).Where(static particles => !particles.PlaysOnAwake);

    // The sort is stable: animators with equal times keep their order, so that every run is the same.
    private void SortAnimators()
    {
        var sorted = timeAnimators.OrderBy(static animator => animator.EffectiveTriggerTime).ToArray();
        timeAnimators.Clear();
        timeAnimators.AddRange(sorted);
    }

    /// <summary>Enables the level borders. Each border can end a run once, so they must be enabled again for each run.</summary>
    internal void ArmBorders()
    {
        foreach (var content in Holders)
            foreach (var border in content.FindAll<LevelBorder>()) border.Enabled = true;
    }

    /// <summary>Unloads the content that is just being loaded, without calling anybody.</summary>
    internal void StopLoading()
    {
        onResoucesLoaded = null;
        UnloadResources();
    }

    private void LoadFailed(PrefabLoader loader)
    {
        loadedObjects.Remove(loader);
        onResoucesLoaded = null;
        LoadingFailed.Raise();
    }
}
