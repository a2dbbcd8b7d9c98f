using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A component whose states are routines. A state has to end soon after IsExecuteState turns false; then the next one begins.</summary>
public abstract class CoroutineFsmBase : Component
{
    readonly Dictionary<string, Func<IEnumerator>> _states = [];
    string _next = nameof(Idle);

    protected bool IsExecuteState { get; private set; }
    public string GetCurrentState { get; private set; } = "";

    protected void RegisterState(Func<IEnumerator> state) => _states[state.Method.Name] = state;

    public void ChangeState(string newState)
    {
        if (!_states.ContainsKey(newState)) throw new ArgumentException(newState + "가 존재하지 않습니다.");      // there is no such state
        _next = newState;
        IsExecuteState = false;
    }

    protected void ChangeState(Func<IEnumerator> state)
    {
        RegisterState(state);
        ChangeState(state.Method.Name);
    }

    /// <summary>A subclass registers here the states that are asked for by name.</summary>
    protected virtual void ProcessCachedStates() { }

    protected virtual IEnumerator Idle()
    {
        while (IsExecuteState) yield return null;
    }

    protected override void OnEnable()
    {
        RegisterState(Idle);
        ProcessCachedStates();
        _next = nameof(Idle);
        StartRoutine(Run());
    }

    // Routines go on when only their component is switched off. The old state would then run beside the new one after the next start.
    protected override void OnDisable() => StopRoutines();

    IEnumerator Run()
    {
        while (true)
        {
            IsExecuteState = true;
            GetCurrentState = _next;
            yield return _states[_next]();
            if (IsExecuteState) yield return null;                   // the state ended without a successor, and begins again in the next step
        }
    }
}
