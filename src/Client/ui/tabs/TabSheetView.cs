using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>What one tab shows.</summary>
public abstract class TabSheetView : View
{
    public virtual IEnumerator OnPrepareSheet() { yield break; }
    public virtual void OnFinishSheet() { }
    public virtual void OnActiveSheet() { }
}
