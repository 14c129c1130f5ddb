namespace Segno.Game;

/// <summary>A level. Loads its content, controls its runs, and raises events during a run.</summary>
/// <remarks>This file controls a run from its start to the screen after it.</remarks>
[UpdateOrder(-20)]
public partial class LevelBase : Component
{
    // The seconds after the death of the line in which the player sees what happened.
    private const float DeathDelay = 0.5f;

    private int currentTimeTriggerIndex;
    private float playDuration;
    private int diamontsAtStart;
    private bool canStart = true;
    private bool started;
    private bool paused;

    /// <summary>Whether the pause screen stays closed during the current pause.</summary>
    private bool isPauseHidden;

    // Whether the run has been counted since its latest start.
    private bool isCounted;

    /// <summary>The level time in seconds, on which taps, animators and checkpoints are based.</summary>
    public float CurrentTime => (LevelSoundtrackObject.OrNull()?.GameplayTime ?? 0) + TimeOffset * LevelSpeed;

    /// <summary>Whether a run can start. Set it to false to prevent a start.</summary>
    public virtual bool CanStart { get => canStart && !started && inited; set => canStart = value; }
    public virtual bool CanExit => true;
    public bool CanStartFromTrialPoint => SavePoints.OrNull()?.CanStartFromTrialPoint == true;
    public bool IsPlaying => started;
    public bool IsRunCompleted { get; private set; }
    public bool StartingFromCheckpoint { get; private set; }
    public int StartedFromCheckpointsCounter { get; private set; }

    /// <summary>Whether the failed run can continue from a checkpoint.</summary>
    public bool CanBeRescued { get; internal set; }

    // The song time in seconds at which a paused run continues. Normally computed from the distance that the line has run, otherwise from `CurrentTime`.
    private float ResumeTime
    {
        get
        {
            var time = CurrentTime;
            var isPastGuide = UnlockINAPPName == LevelInAppName.PlayerGudie && Surroundings.Instance.IsPastGuidePoints;
            if (!isPastGuide && LiveHaracter().OrNull() is { } line) time = line.HeroDistance / line.HeroSpeed;
            time /= LevelSpeed;
            return changeSoundrackPitch || StartPosition == null ? time : time - StartPosition.SoundtrackPlayDelay;
        }
    }

    public virtual void StartLevel()
    {
        if (!CanStart) return;
        CameraFollower.FollowHero = true;
        GameController.Instance.ChangeState(GameState.GAMEPLAY);
        if (!AreResourcesLoaded)
        {
            LoadResources(StartLevel);
            return;
        }

        RoundsPlayed++;
        Clock.TimeScale = LevelSpeed;
        var isTutorial = TutorialTrigger.UseTutorial && LevelsController.INSTANCE.IsInTutorialMode;
        if (isTutorial) ShowTutorialObjects();
        ArmBorders();
        NoteSteadyEmitters();
        StartSoundtrack();
        if (isTutorial && HaveTutorial) TutorialInfo.INSTANCE?.Show();
        Haracter.OrNull()?.StartHaracter();
        PercentInfo.StartCounting();
        playDuration = 0;
        diamontsAtStart = CurrentDiamontsCollected;
        if (!IsCompleted) PlayerAttempts++;
        paused = false;
        IsRunCompleted = false;
        started = true;
        StartingFromCheckpoint = isCounted = false;
        (currentTimeTriggerIndex, RunStarsIncreased) = (0, 0);
        // The press that started the run must not turn the line.
        Input.TakePress();
        OnStart.Raise();
        LevelStarted.Raise(this);
        RunBegun.Raise(this);
        if (Haracter.OrNull() is { } line) line.HaveTail = true;
    }

    private void ShowTutorialObjects()
    {
        foreach (var target in SceneObject.FindAll<TutorialTarget>(includeInactive: true)) target.SceneObject.IsActive = true;
        foreach (var trigger in SceneObject.FindAll<TutorialTrigger>(includeInactive: true)) trigger.SceneObject.IsActive = trigger.Enabled = true;
    }

    private void StartSoundtrack()
    {
        if (LevelSoundtrackObject.OrNull() is not { } soundtrack) return;
        SongStarting.Raise(this);
        var start = InitStartPosition;
        var time = (start.OrNull()?.SoundtrackTime ?? 0) / LevelSpeed;
        soundtrack.LevelSpeed = LevelSpeed;
        soundtrack.PlaySoundtrack(time, start.OrNull()?.SoundtrackPlayDelay ?? 0);
        AudioCalibration.Instance?.StartRealTimeCalibration(soundtrack, time);
    }

    protected override void Update()
    {
        if (!started) return;
        ReadInput();
        UpdateLevel();
        if (!paused) playDuration += Clock.RealFrameTime;
    }

    private void ReadInput()
    {
        Surroundings.Instance.Watch(CurrentTime);
        if (!Input.TapDown || !Surroundings.Instance.LetsTap()) return;
        InvokeInput(0, CurrentTime, false);
        autoPlayController.OrNull()?.PlayerTapped(CurrentTime);
    }

    public void InvokeInput(bool force) => InvokeInput(0, CurrentTime, force);

    /// <summary>Handles a tap during a run. `time` is the level time in seconds.</summary>
    public virtual void InvokeInput(int player, float time, bool force)
    {
        if (!started || InstantRevivalController.IsSteering) return;
        Haracter.OrNull()?.ChangeDirection(force);
        OnInputRecived.Raise(time);
        Tapped.Raise(this, time);
    }

    /// <summary>Starts the animators that are due, and turns the line in automatic play.</summary>
    protected virtual void UpdateLevel()
    {
        if (LevelSoundtrackObject == null) return;
        var time = CurrentTime;
        // Each call makes at most one turn, so two turns that are due at once need two calls.
        autoPlayController.OrNull()?.UpdateTime(time);
        autoPlayController.OrNull()?.UpdateTime(time);
        for (var i = currentTimeTriggerIndex; i < timeAnimators.Count; i++)
        {
            var animator = timeAnimators[i];
            if (animator == null || NotUpdateOnDisable && !animator.SceneObject.IsActiveInTree) continue;
            var isWell = Guard.Call(animator, time, static (animator, time) => animator.UpdateTime(time, false));
            // The list is sorted by time. While an animator waits, the later ones wait, too.
            if (isWell && !animator.TriggerState) return;
            currentTimeTriggerIndex = i;
        }
    }

    /// <summary>Continues the song at another time. The line stays where it is and uses the new time from now on.</summary>
    public void MoveSong(float time)
    {
        if (LevelSoundtrackObject.OrNull() is not { Loaded: true } soundtrack) return;
        var played = time + (Haracter.OrNull()?.CurrentLatency ?? 0) * Clock.TimeScale;
        soundtrack.setMusicTime(played);
        LiveHaracter().OrNull()?.SetHeardTime(time);
    }

    public virtual void DiamontCollected(Diamont diamond) => OnDiamontCollected.Raise();

    public void StarReached(int index)
    {
        OnStarCollected.Raise();
        starsControllerData.StarReached(index);
    }

    public void SendLevelPathSelection(short count, short path) => LevelPathSelection.Raise(UnlockINAPPName, path, count);

    /// <summary>Pauses the run. If `isHide` is true, no pause screen opens.</summary>
    public virtual void PauseLevel(bool isHide)
    {
        if (paused)
        {
            // The run may have been paused while another screen covered it. If that screen has closed, show the pause screen now.
            if (!isHide && !isPauseHidden) ShowPause();
            return;
        }

        Haracter.OrNull()?.PauseHaracter();
        AudioCalibration.Instance?.StopRealTimeCalibration();
        LevelSoundtrackObject.OrNull()?.Pause();
        TimeEffects.INSTANCE.Stop();
        (paused, isPauseHidden) = (true, isHide);
        // The program may end before the run goes on.
        RefreshActualPercent();
        PercentInfo.Save();
        ShowPause();
    }

    private void ShowPause()
    {
        if (GameController.Instance.CurrentNonOverlayState != GameState.GAMEPLAY) return;
        if (!isPauseHidden) GameController.Instance.ChangeState(GameState.PAUSE);
        LevelPausedEvent.Raise(this);
    }

    public void PauseLevelIfStarted()
    {
        if (started) PauseLevel(false);
    }

    private void PauseInBackground(bool isPaused)
    {
        if (isPaused) PauseAfterStall();
    }

    private void PauseAfterStall()
    {
        if (started && (LiveHaracter() != null || GameCharacter.Instance is { IsCarried: true })) PauseLevel(false);
    }

    private void ShowPauseAgain()
    {
        if (this != null && paused) PauseLevel(false);
    }

    public bool getPauseStatus() => paused;

    /// <summary>Continues a paused run. `timeOffset` has no effect.</summary>
    public void ResumeLevel(float timeOffset)
    {
        if (!paused) return;
        if (LevelSoundtrackObject.OrNull() is { } soundtrack)
        {
            var lineTime = ResumeTime;
            Haracter.OrNull()?.EndGap();
            var time = Math.Max(lineTime + (Haracter.OrNull()?.CurrentLatency ?? 0), 0);
            soundtrack.Resume(time);
            AudioCalibration.Instance?.StartRealTimeCalibration(soundtrack, time);
        }

        Clock.TimeScale = LevelSpeed;
        Haracter.OrNull()?.ResumeHaracter();
        paused = false;
        Input.TakePress();
        if (GameController.Instance.CurrentState != GameState.PAUSE) return;
        GameController.Instance.ChangeState(GameState.GAMEPLAY);
        LevelResumedEvent.Raise(this);
    }

    public virtual void Continue() => ResumeLevel(0);

    public virtual void HeroKilled(Hero hero)
    {
        Haracter.OrNull()?.Killed();
        StopSoundtrack();
        RefreshActualPercent();
        PercentInfo.StopCounting();
        TimeEffects.INSTANCE.ScaleTo(1, 0.3f, Ease.InSine);
        // After the run, the head can still move and hit something. That must not end the next run.
        if (started) After(DeathDelay, LeaveRun);
        LevelHeroKilled.Raise(this);
        CountRun();
    }

    /// <summary>Called when the line has passed the finish.</summary>
    public void Reached100()
    {
        // After a fall, the head keeps moving and can still pass the finish. That does not win the lost run.
        if (isCounted && !IsRunCompleted) return;
        if (!IsRunCompleted)
        {
            starsControllerData.StarReached(2);
            RunStarsIncreased = Math.Max(0, starsControllerData.CurrentRunStars - starsControllerData.StarsCollected);
            CrownsCounted.Raise(this);
            starsControllerData.Save();
            // Automatic play does not complete a level.
            if (!AutoPlayControllerToggle.ToggleFlag) IsCompleted = true;
            PercentInfo.Reached100Percent();
            IsRunCompleted = true;
            LevelReached100Event.Raise(this);
            CountRun();
        }

        EndPassed.Raise(this);
    }

    public void OpenIsRunCompleted() => IsRunCompleted = true;

    public virtual void CompleteLevel()
    {
        After(DelayMenuOnCompleted, LeaveRun);
        StopSoundtrack();
    }

    // Ends the run. If the run is paused, waits until it continues.
    private void LeaveRun()
    {
        if (paused) After(0, LeaveRun);
        else ExitLevel();
    }

    /// <summary>Ends the run and opens the next screen. If <see cref="CanStartFromTrialPoint"/> is true, no screen opens.</summary>
    public virtual void ExitLevel()
    {
        if (!started) return;
        CountRun();
        // The line can take more diamonds behind the finish, after the run was counted.
        StoreDiamonts();
        LevelExit.Raise(this);
        LevelPercent.Raise(this);
        LevelCrown.Raise(this);
        StopLevel();
        OpenNextScreen();
        OnExit.Raise();
        RunLeft.Raise(this);
    }

    /// <summary>
    /// Lets all features count the run as soon as its result is certain, and saves at once. The next screen opens later, and only shows what the
    /// run has earned. So nothing is lost if the player leaves or the game closes before.
    /// </summary>
    private void CountRun()
    {
        if (isCounted) return;
        isCounted = true;
        StoreDiamonts();
        PercentInfo.Save();
        RunCounted.Raise(this);
        PlayerDataStore.Instance.SaveAtOnce();
    }

    public virtual void StopLevel()
    {
        Haracter.OrNull()?.StopHaracter(false);
        StopSoundtrack();
        RefreshActualPercent();
        OnStop.Raise();
        inited = started = paused = false;
    }

    private void StopSoundtrack()
    {
        if (LevelSoundtrackObject == null) return;
        AudioCalibration.Instance?.StopRealTimeCalibration();
        LevelSoundtrackObject.StopSoundtrack(true);
    }

    private void OpenNextScreen()
    {
        if (CanStartFromTrialPoint) return;
        CanBeRescued = !IsRunCompleted && CurrentRunCheckpointsReached > 0;
        ResultDue.Raise(this);
        GameController.Instance.ChangeState(CanBeRescued ? GameState.RESCUE : GameState.GAME_OVER);
    }

    // Ends the run when the game is closed, so that the best percentage is stored.
    private void KeepRecord()
    {
        if (started) StopLevel();
    }

    /// <summary>Shows the level again so that the next run starts from a checkpoint.</summary>
    public void StartFrom(SavePosition savePosition)
    {
        var ownStart = StartPosition;
        StartingFromCheckpoint = true;
        StartedFromCheckpointsCounter++;
        StartPosition = savePosition;
        initAnimationsTime = savePosition.SoundtrackTime + TimeOffset;
        StopLevel();
        Reset();
        LevelsController.INSTANCE.ShowLevel(this, true, GameState.LEVEL_PICK);
        if (!savePosition.IsTrial) UseStar(CurrentStarID);
        savePosition.StartsFromThisPoint();
        LevelSoundtrackObject.OrNull()?.PrepareStart(savePosition.SoundtrackTime);
        StartPosition = ownStart;
        LevelStartFromSavePosition.Raise(this, savePosition.SoundtrackTime);
    }

    public bool StartFromTrialPoint() => SavePoints.OrNull()?.StartFromTrialPoint() == true;

    private void UseStar(int id)
    {
        starsController.OrNull()?.UsedStar(id);
        starsControllerData.StarUsed(id);
    }

    public void revive() => LevelRevive.Raise(this);
}
