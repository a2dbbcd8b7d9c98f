using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

// What one tab shows.
public abstract class TabSheetView : View
{
    public virtual IEnumerator OnPrepareSheet() { yield break; }
    public virtual void OnFinishSheet() { }
    public virtual void OnActiveSheet() { }
}
