namespace Kestrova;

/// <summary>Nothing in the game uses this. Plays the animations of its object, one at a time.</summary>
public class Q_Animator : Component
{
    public List<Q_Animation> animations = [];

    /// <summary>Plays when it is switched on: <see cref="onEnableAnimation"/>, or the next animation if that is empty.</summary>
    public bool playOnEnable;
    public string onEnableAnimation = "";

    /// <summary>Goes on while the game is paused.</summary>
    public bool useUnscaledDeltaTime;

    /// <summary>After an animation comes the next one.</summary>
    public bool loop;

    /// <summary>Adds "OnDown" and "OnUp", which shrink a button while it is pressed.</summary>
    public bool addDefaultButtonAnimations;

    /// <summary>The object begins in the first pose of <see cref="startingAnimation"/>.</summary>
    public bool setStartingState;
    public string startingAnimation = "TurnOnPanel";

    bool hasPlayed;
    Q_Animation? currentAnimation;

    public bool IsAnimating { get; private set; }
    public bool IsPaused { get; private set; }

    /// <summary>Index of the animation that plays when none is named. While an animation plays, the index of that one. After the last comes the first.</summary>
    public int NextAnimation { get; set => field = value < animations.Count ? value : 0; }

    float Delta => useUnscaledDeltaTime ? Time.RealDelta : Time.Delta;

    public Q_Animation? GetAnimationByName(string name) => animations.Find(a => a.animationName == name);
    public int GetIndexByName(string name) => animations.FindIndex(a => a.animationName == name);

    protected override void OnCreated()
    {
        if (addDefaultButtonAnimations)
            animations.AddRange(CreatePressAnimation("OnDown", 1, 0.9f), CreatePressAnimation("OnUp", 0.9f, 1));

        foreach (var animation in animations)
            animation.Setup(Owner.LocalPosition, Owner.LocalScale);

        currentAnimation = setStartingState ? GetAnimationByName(startingAnimation) ?? animations.FirstOrDefault() : null;
        PerformAnimations(0);
    }

    static Q_Animation CreatePressAnimation(string name, float from, float to)
    {
        var press = new Q_Animation(name) { duration = 0.1f };
        press.animScale.Set(new(from), new(to));
        return press;
    }

    protected override void OnEnabled()
    {
        if (!playOnEnable)
            return;

        if (onEnableAnimation == "")
            Play(forcePlay: true);
        else
            Play(onEnableAnimation, forcePlay: true);
    }

    protected override void OnDisabled()
    {
        StopTasks();
        if (!IsAnimating)
            return;

        IsPaused = false;
        IsAnimating = false;
        PerformAnimations(0);
    }

    /// <summary>
    /// Resumes after a pause, else plays the next animation. While another one plays, nothing happens, unless <paramref name="forcePlay"/> breaks that off.
    /// The task ends with the animation.
    /// </summary>
    public RunningTask? Play(bool forcePlay = false)
    {
        if (IsPaused)
        {
            IsPaused = false;
            return null;
        }

        if (forcePlay && IsAnimating)
            NextAnimation++;   // so far the index of the animation that plays

        return Play(NextAnimation, forcePlay);
    }

    public RunningTask? Play(string animName, bool forcePlay = false) => Play(GetIndexByName(animName), forcePlay);

    public RunningTask? Play(int index, bool forcePlay = false)
    {
        if (!On || index < 0 || index >= animations.Count)
            return null;

        UpdateBasePose();
        if (forcePlay)
        {
            StopTask(nameof(Animate));
            IsAnimating = false;
        }

        return Owner.ActiveInScene ? StartTask(Animate(index)) : null;
    }

    /// <summary>Plays all animations, one after the other.</summary>
    public void PlayAll(bool fromCurrent = false) => StartTask(AnimateAll(fromCurrent ? NextAnimation : 0));

    Steps AnimateAll(int startIndex)
    {
        for (var index = startIndex; index < animations.Count; index++)
            yield return Until(StartTask(Animate(index)));
    }

    /// <summary>Pauses, or resumes after a pause.</summary>
    public void Pause() => IsPaused = !IsPaused;

    Steps Animate(int index)
    {
        if (IsAnimating)
            yield break;

        var animation = animations[index];
        IsAnimating = true;
        IsPaused = false;
        NextAnimation = index;
        currentAnimation = animation;
        var delay = animation.delay;
        while (delay > 0)
        {
            delay -= Delta;
            yield return NextFrame;
        }

        var elapsed = 0f;
        while (elapsed < animation.duration)
        {
            var moves = !IsPaused;
            if (moves)
                PerformAnimations(elapsed / animation.duration);

            yield return NextFrame;
            if (moves)
                elapsed += Delta;
        }

        PerformAnimations(1);
        NextAnimation = index + 1;
        IsAnimating = false;
        if (!loop)
            yield break;

        if (animation.duration <= 0)
            yield return NextFrame;   // an animation without a length would never let the frame end

        Play(forcePlay: true);
    }

    /// <summary>Shows a moment of an animation, from 0 to 1, without playing it.</summary>
    public void SetAnimationToTime(string animName, float progress)
    {
        var index = GetIndexByName(animName);
        if (index < 0)
            return;

        NextAnimation = index + 1;
        SetAnimationToTime(index, progress);
    }

    public void SetAnimationToTime(int index, float progress)
    {
        UpdateBasePose();
        currentAnimation = animations[index];
        PerformAnimations(progress);
    }

    /// <summary>The next play starts from where the object stands then.</summary>
    public void ResetFirstPlay() => hasPlayed = false;

    /// <summary>
    /// Takes the place and size on which animations build: the object may have moved since it was made. What the starting pose did doesn't
    /// count.
    /// </summary>
    void UpdateBasePose()
    {
        if (hasPlayed)
            return;

        hasPlayed = true;
        var position = Owner.LocalPosition;
        var size = Owner.LocalScale;
        if (setStartingState && currentAnimation?.animPosition is { animate: true, frames: [var offset, ..] })
            position -= offset.AsVector3();

        if (setStartingState && currentAnimation?.animScale is { animate: true, frames: [var grown, ..] })
            size = new(Ratio(size.X, grown.X), Ratio(size.Y, grown.Y), Ratio(size.Z, grown.Z));

        foreach (var animation in animations)
            animation.Setup(position, size);

        static float Ratio(float size, float factor) => factor == 0 ? 1 : size / factor;
    }

    /// <summary>Puts the object into the pose of one moment of the current animation, from 0 to 1.</summary>
    void PerformAnimations(float progress)
    {
        if (currentAnimation is not { } animation)
            return;

        if (animation.animPosition.animate)
            Owner.LocalPosition = animation.PositionAt(progress).AsVector3();

        if (animation.animRotation.animate)
        {
            var degrees = animation.RotationAt(progress);
            Owner.LocalRotation = Turn.Euler(degrees.X, degrees.Y, degrees.Z);
        }

        if (animation.animScale.animate)
            Owner.LocalScale = animation.ScaleAt(progress).AsVector3();

        AnimateColor(animation, progress);
    }

    /// <summary>Only what stands on a canvas has a colour to change.</summary>
    protected virtual void AnimateColor(Q_Animation animation, float progress) { }
}
