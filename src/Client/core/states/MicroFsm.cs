using System.Collections;

namespace Brinecast.Client;

/// <summary>States that are routines, of which one runs. The owner steps it once a frame.</summary>
public sealed class MicroFsm
{
    readonly Dictionary<string, Func<IEnumerator>> _stateDic = [];
    IEnumerator? _currentStateMethod;

    public string CurrentStateName { get; private set; } = "";

    public void RegisterState(string name, Func<IEnumerator> maker) => _stateDic.Add(name, maker);
    public void ChangeState(string name) => (CurrentStateName, _currentStateMethod) = (name, _stateDic[name]());
    public void Update() => _currentStateMethod?.MoveNext();
}
