namespace Engine;

/// <summary>Moves all agents of a game, so that they don't walk through each other.</summary>
sealed partial class Crowd(NavigationWorld world)
{
    /// <summary>Metres around a changed place: things at its edge take room away there, too.</summary>
    const float ReplanMargin = 1;

    /// <summary>Frames between two looks ahead of the same agent.</summary>
    const int LookAheadInterval = 16;

    readonly List<NavAgent> agents = [];
    readonly CrowdGrid grid = new();
    AgentState[] states = new AgentState[64];
    int lastPlannedIndex;
    int frame;
    float maxRadius;   // of all agents

    public int Count => agents.Count;

    public void Add(NavAgent agent) => agents.Add(agent);
    public void Remove(NavAgent agent) => agents.Remove(agent);

    /// <summary>
    /// Call it when the map has changed. Agents that want to pass there plan again, as do those that had found no way. An agent without
    /// room to stand steps out.
    /// </summary>
    public void Replan(Bounds? changedArea)
    {
        foreach (var agent in agents)
        {
            agent.isStale |= changedArea is not { } area || agent.plannedPath.Status != PathStatus.Complete
                || agent.Passes(area);
            if (!agent.IsVehicle && changedArea?.Grown(ReplanMargin).Contains(agent.Position) == true)   // vehicles can't step
                agent.StepOut();
        }
    }

    public void Step(float seconds)
    {
        world.PlanSome(agents, ref lastPlannedIndex);
        if (seconds <= 0)
            return;

        frame++;
        if (states.Length < agents.Count)
            states = new AgentState[agents.Count * 2];

        maxRadius = 0;
        longVehicles.Clear();
        for (var i = 0; i < agents.Count; i++)
        {
            states[i] = CreateState(agents[i], i);
            maxRadius = MathF.Max(maxRadius, states[i].Radius);
            if (states[i].IsLong)
                longVehicles.Add(i);
        }

        grid.Fill(states.AsSpan(0, agents.Count));
        for (var i = 0; i < agents.Count; i++)
            if (states[i].PassesThroughOthers)
                states[i].ChosenVelocity = states[i].DesiredVelocity;
            else if ((frame + i) % 2 == 0 && (states[i].DesiredVelocity != default || states[i].Velocity != default))
                states[i].ChosenVelocity = ChooseVelocity(i);   // each agent chooses anew in every second frame

        for (var i = 0; i < agents.Count; i++)
            Move(agents[i], ref states[i], seconds);

        for (var i = 0; i < agents.Count; i++)
        {
            var push = states[i].IsCrowded ? GetPush(i) : default;
            if (push != default)
                Shift(i, push);
        }

        SeparateHulls();
        for (var i = 0; i < agents.Count; i++)
            ApplyTo(agents[i], states[i], seconds);
    }

    void Shift(int index, Vector2 offset) =>
        states[index].Position = world.MeshFor(agents[index]).Step(states[index].Position, offset, agents[index].Areas);

    AgentState CreateState(NavAgent agent, int index)
    {
        agent.positionBeforeMove = agent.Position;
        var desiredVelocity = agent.GetDesiredVelocity(world.MeshFor(agent), looksAhead: (frame + index) % LookAheadInterval == 0);
        return new()
        {
            Position = agent.positionBeforeMove, Velocity = new(agent.Velocity.X, agent.Velocity.Z), DesiredVelocity = desiredVelocity,
            Speed = MathF.Max(agent.Speed, 0.1f), Radius = agent.Radius, YieldLevel = agent.YieldLevel,
            PassesThroughOthers = agent.passesThroughOthers, ChosenVelocity = agent.avoidanceVelocity ?? desiredVelocity, FrontOffset = GetFrontOffset(agent),
        };
    }

    /// <summary>Moves an agent. Walkers change their speed gradually, and vehicles drive only where they point.</summary>
    void Move(NavAgent agent, ref AgentState state, float seconds)
    {
        var change = state.ChosenVelocity - state.Velocity;
        var max = agent.Acceleration * seconds;
        var length = change.Length();
        state.Velocity = length > max ? state.Velocity + change * (max / length) : state.ChosenVelocity;
        if (state.Velocity == default)
            return;

        var step = state.Velocity;
        if (agent.IsVehicle && agent.TurnSpeed > 0)
        {
            var forward = agent.Owner.Forward;
            var ahead = new Vector2(forward.X, forward.Z);
            step = ahead * MathF.Max(0, Vector2.Dot(step, ahead));
        }

        state.Position = world.MeshFor(agent).Step(state.Position, step * seconds, agent.Areas);
    }

    static void ApplyTo(NavAgent agent, in AgentState state, float seconds)
    {
        var movement = state.Position - agent.positionBeforeMove;
        agent.UpdateBlocked(state.DesiredVelocity, new(movement.X, movement.Z), seconds);
        agent.avoidanceVelocity = state.ChosenVelocity == state.DesiredVelocity ? null : state.ChosenVelocity;
        agent.Velocity = new(state.Velocity.X, movement.Y / seconds, state.Velocity.Y);
        if (movement == default && state.Velocity == default)
            return;

        if (agent.TurnSpeed > 0 && state.Velocity.LengthSquared() > 0.01f)
            agent.Turn(state.Velocity, agent.TurnSpeed * seconds);

        if (movement != default)
            agent.Position = state.Position;
    }
}
