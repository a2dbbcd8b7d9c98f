using System.Collections;

namespace Brinecast.Client;

/// <summary>A set of states that are routines; one of them runs. The owner calls Update in each step.</summary>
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
