namespace Segno.Game;

/// <summary>A level: loads its content, starts, pauses and ends its runs and tells what happens in them.</summary>
/// <remarks>This file follows a run from its start to the screen after it. The other files hold what a run needs.</remarks>
[UpdateOrder(-20)]
public partial class LevelBase : Component
{
    // Long enough to see what happened.
    private const float DeathDelay = 0.5f;

    // Behind so many of its points the guide has the clock of the level, and no longer the line, tell where a pause goes on.
    private const int PointsOfGuide = 3;

    private int currentTimeTriggerIndex;
    private float playDuration;
    private int diamontsAtStart;
    private bool canStart = true;
    private bool started;
    private bool paused;

    /// <summary>The present pause has no screen of its own.</summary>
    private bool isPauseHidden;

    /// <summary>Level time in seconds: taps, animators and marks go by it.</summary>
    public float CurrentTime => (LevelSoundtrackObject.OrNone()?.GameplayTime ?? 0) + TimeOffset * LevelSpeed;

    /// <summary>Written by whoever must keep a run from starting.</summary>
    public virtual bool CanStart { get => canStart && !started && inited; set => canStart = value; }
    public virtual bool CanExit => true;
    public bool CanStartFromTrialPoint => SavePoints.OrNone()?.CanStartFromTrialPoint == true;
    public bool IsPlaying => started;
    public bool IsRunCompleted { get; private set; }
    public bool StartingFromCheckpoint { get; private set; }
    public int StartedFromCheckpointsCounter { get; private set; }

    /// <summary>Whether the run that has ended can go on from a crown.</summary>
    public bool CanBeRescued { get; internal set; }
    private static bool MeasuresFrames => Controller.Instance is { useFpsCounter: true };

    // The line's own place counts: its clock and that of the song differ by what the player hears late.
    private float ResumeTime
    {
        get
        {
            var time = CurrentTime;
            var isPastGuide = UnlockINAPPName == LevelInAppName.PlayerGudie && NewbieGuideController.Instance.GetLastGuidePointCount() > PointsOfGuide;
            if (!isPastGuide && LiveHaracter().OrNone() is { } line) time = line.HeroDistance / line.HeroSpeed;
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
        // A run from a mark has by now begun the emitters of what lies before the mark.
        if (!StartingFromCheckpoint) NoteSteadyEmitters();
        StartSoundtrack();
        if (isTutorial && HaveTutorial) TutorialInfo.INSTANCE?.Show();
        Haracter.OrNone()?.StartHaracter();
        PercentInfo.StartCounting();
        playDuration = 0;
        diamontsAtStart = CurrentDiamontsCollected;
        if (!IsCompleted) PlayerAttempts++;
        paused = false;
        IsRunCompleted = false;
        started = true;
        StartingFromCheckpoint = false;
        (currentTimeTriggerIndex, RunStarsIncreased) = (0, 0);
        // The press that started the run must not turn the line.
        Input.TakePress();
        OnStart.Raise();
        LevelStarted.Raise(this);
        RunBegun.Raise(this);
        if (MeasuresFrames) FPS.Instance?.StartCountingFps();
        if (Haracter.OrNone() is { } line) line.HaveTail = true;
    }

    private void ShowTutorialObjects()
    {
        foreach (var target in SceneObject.FindAll<TutorialTarget>(includeInactive: true)) target.SceneObject.IsActive = true;
        foreach (var trigger in SceneObject.FindAll<TutorialTrigger>(includeInactive: true)) trigger.SceneObject.IsActive = trigger.Enabled = true;
    }

    private void StartSoundtrack()
    {
        if (LevelSoundtrackObject.OrNone() is not { } soundtrack) return;
        SongStarting.Raise(this);
        var start = InitStartPosition;
        var time = (start.OrNone()?.SoundtrackTime ?? 0) / LevelSpeed;
        soundtrack.LevelSpeed = LevelSpeed;
        soundtrack.PlaySoundtrack(time, start.OrNone()?.SoundtrackPlayDelay ?? 0);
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
        var guide = NewbieGuideController.Instance;
        guide.CheckTimePoint(CurrentTime);
        if (!Input.TapDown) return;
        var gate = guide.GetPauseKind();
        if (gate == 3) return;
        if (gate > 0) guide.ShowStepOn(null, GuideEnum.Guide_None);
        if (gate == 2) return;
        InvokeInput(0, CurrentTime, false);
        autoPlayController.OrNone()?.PlayerTapped(CurrentTime);
    }

    public void InvokeInput(bool force) => InvokeInput(0, CurrentTime, force);

    /// <summary>A tap on the course at a level time.</summary>
    public virtual void InvokeInput(int player, float time, bool force)
    {
        if (!started || InstantRevivalController.IsSteering) return;
        Haracter.OrNone()?.ChangeDirection(force);
        OnInputRecived.Raise(time);
        Tapped.Raise(this, time);
        VibrationSlider.MakeVibration();
    }

    /// <summary>Brings everything that goes by level time up to it.</summary>
    protected virtual void UpdateLevel()
    {
        if (LevelSoundtrackObject == null) return;
        var time = CurrentTime;
        // Each call makes one turn: two that are due at once are both made.
        autoPlayController.OrNone()?.UpdateTime(time);
        autoPlayController.OrNone()?.UpdateTime(time);
        for (var i = currentTimeTriggerIndex; i < timeAnimators.Count; i++)
        {
            var animator = timeAnimators[i];
            if (animator == null || NotUpdateOnDisable && !animator.SceneObject.IsActiveInTree) continue;
            var isWell = Guard.Call(animator, time, static (animator, time) => animator.UpdateTime(time, false));
            // The list is in order of time: nobody after one that still waits is due.
            if (isWell && !animator.TriggerState) return;
            currentTimeTriggerIndex = i;
        }
    }

    /// <summary>Another moment of the song is heard from now on. The line stays where it is, and from here goes by that.</summary>
    public void MoveSong(float time)
    {
        if (LevelSoundtrackObject.OrNone() is not { Loaded: true } soundtrack) return;
        var played = time + (Haracter.OrNone()?.CurrentLatency ?? 0) * Clock.TimeScale;
        soundtrack.setMusicTime(played);
        LiveHaracter().OrNone()?.SetHeardTime(time);
    }

    public virtual void DiamontCollected(Diamont diamond) => OnDiamontCollected.Raise();

    public void StarReached(int index)
    {
        OnStarCollected.Raise();
        starsControllerData.StarReached(index);
    }

    public void SendLevelPathSelection(short count, short path) => LevelPathSelection.Raise(UnlockINAPPName, path, count);

    /// <summary>Hidden, no pause screen opens.</summary>
    public virtual void PauseLevel(bool isHide)
    {
        if (paused)
        {
            // Another screen lay over the run when it was paused, and has gone.
            if (!isHide && !isPauseHidden) ShowPause();
            return;
        }

        Haracter.OrNone()?.PauseHaracter();
        AudioCalibration.Instance?.StopRealTimeCalibration();
        LevelSoundtrackObject.OrNone()?.Pause();
        TimeEffects.INSTANCE.Stop();
        (paused, isPauseHidden) = (true, isHide);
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

    /// <summary>Goes on where the line stands, and the song with it; the countdown before it is over by then.</summary>
    public void ResumeLevel(float timeOffset)
    {
        if (!paused) return;
        if (LevelSoundtrackObject.OrNone() is { } soundtrack)
        {
            var lineTime = ResumeTime;
            Haracter.OrNone()?.EndGap();
            var time = Math.Max(lineTime + (Haracter.OrNone()?.CurrentLatency ?? 0), 0);
            soundtrack.Resume(time);
            AudioCalibration.Instance?.StartRealTimeCalibration(soundtrack, time);
        }

        Clock.TimeScale = LevelSpeed;
        Haracter.OrNone()?.ResumeHaracter();
        paused = false;
        Input.TakePress();
        if (GameController.Instance.CurrentState != GameState.PAUSE) return;
        GameController.Instance.ChangeState(GameState.GAMEPLAY);
        LevelResumedEvent.Raise(this);
    }

    public virtual void Continue() => ResumeLevel(0);

    public virtual void HeroKilled(Hero hero)
    {
        if (MeasuresFrames && FPS.Instance is { } rates)
        {
            rates.StopCountingFps();
            rates.OpenResultsScreen();
        }

        Haracter.OrNone()?.Killed();
        StopSoundtrack();
        RefreshActualPercent();
        PercentInfo.StopCounting();
        TimeEffects.INSTANCE.ScaleTo(1, 0.3f, Ease.InSine);
        After(DeathDelay, LeaveRun);
        LevelHeroKilled.Raise(this);
        RunDecided.Raise(this);
    }

    /// <summary>The line has passed the finish.</summary>
    public void Reached100()
    {
        if (!IsRunCompleted)
        {
            starsControllerData.StarReached(2);
            RunStarsIncreased = Math.Max(0, starsControllerData.CurrentRunStars - starsControllerData.StarsCollected);
            CrownsCounted.Raise(this);
            starsControllerData.Save();
            // It makes the percent 100.
            if (!AutoPlayControllerToggle.ToggleFlag) IsCompleted = true;
            PercentInfo.Reached100Percent();
            IsRunCompleted = true;
            LevelReached100Event.Raise(this);
            RunDecided.Raise(this);
        }

        EndPassed.Raise(this);
    }

    public void OpenIsRunCompleted() => IsRunCompleted = true;

    public virtual void CompleteLevel()
    {
        After(DelayMenuOnCompleted, LeaveRun);
        StopSoundtrack();
    }

    // A pause that began in this very frame holds the end, too.
    private void LeaveRun()
    {
        if (paused) After(0, LeaveRun);
        else ExitLevel();
    }

    /// <summary>Ends the run and opens what follows it.</summary>
    public virtual void ExitLevel()
    {
        if (!started) return;
        ReportEnd();
        StopLevel();
        StoreDiamonts();
        RunStored.Raise(this);
        OpenNextScreen();
        OnExit.Raise();
        RunLeft.Raise(this);
    }

    /// <summary>Tells tasks, events and medals how the run has ended.</summary>
    internal void ReportEnd()
    {
        if (IsPerfectOnCurrentRun) IsPerfectReachedBefore = true;
        LevelExit.Raise(this);
        LevelPercent.Raise(this);
        LevelCrown.Raise(this);
    }

    public virtual void StopLevel()
    {
        Haracter.OrNone()?.StopHaracter(false);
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

    // A player who closes the game has come as far as one who leaves for the menu.
    private void KeepRecord()
    {
        if (started) StopLevel();
    }

    /// <summary>Shows the level again so that the next run starts from a mark; its crowns and marks stay as they are.</summary>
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
        if (savePosition is not TrialLevelController) UseStar(CurrentStarID);
        savePosition.StartsFromThisPoint();
        LevelSoundtrackObject.OrNone()?.PrepareStart(savePosition.SoundtrackTime);
        StartPosition = ownStart;
        LevelStartFromSavePosition.Raise(this, savePosition.SoundtrackTime);
    }

    public bool StartFromTrialPoint() => SavePoints.OrNone()?.StartFromTrialPoint() == true;

    private void UseStar(int id)
    {
        starsController.OrNone()?.UsedStar(id);
        starsControllerData.StarUsed(id);
    }

    public void revive() => LevelRevive.Raise(this);
}
