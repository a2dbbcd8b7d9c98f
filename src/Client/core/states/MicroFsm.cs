using System.Collections;

namespace Brinecast.Client;

/// <summary>
/// A set of states, one of which runs. The owner calls Update in each step, and that runs the state up to its next yield. Unlike a routine, a state
/// can't yield a wait.
/// </summary>
public sealed class MicroFsm
{
    readonly Dictionary<string, Func<IEnumerator>> _stateDic = [];
    IEnumerator? _currentStateMethod;

    public string CurrentStateName { get; private set; } = "";

    public void RegisterState(string name, Func<IEnumerator> maker) => _stateDic.Add(name, maker);

    public void ChangeState(string name)
    {
        _currentStateMethod = _stateDic[name]();
        CurrentStateName = name;
    }

    public void Update() => _currentStateMethod?.MoveNext();
}
