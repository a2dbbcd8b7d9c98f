/*
 * Carries one request from FlowNavigationHelper to FlowNavigation. The builder collects the
 * values, and Build copies them into an object without setters. Use each result for one opening
 * only, because the navigation gives the parameters back to the pool once the view or scene has
 * received them.
 */
namespace Brinecast.Client;

/// <summary>One request to open a view or to load a scene.</summary>
public sealed class FlowNavigationConfiguration
{
    public string Name { get; }
    public FlowNavigation.UiLayer Layer { get; }
    public Parameters Parameters { get; }
    /// <summary>
    /// Used for views only; a scene change reads just the name and the parameters.
    /// </summary>
    public ViewController.HideCompleteDelegate? HideCallback { get; }

    FlowNavigationConfiguration(Builder from)
    {
        Name = from._name;
        Layer = from._layer;
        // Parameters are never null here: without any from the caller, an empty set comes from the
        // pool.
        Parameters = from._parameters ?? ParametersPool.Get();
        HideCallback = from._hideCallback;
    }

    public sealed class Builder
    {
        internal string _name = "";
        internal FlowNavigation.UiLayer _layer = FlowNavigation.UiLayer.Page;
        internal Parameters? _parameters;
        internal ViewController.HideCompleteDelegate? _hideCallback;

        public Builder SetName(string name) { _name = name; return this; }
        public Builder SetLayer(FlowNavigation.UiLayer layer) { _layer = layer; return this; }
        public Builder SetParameters(Parameters? parameters) { _parameters = parameters; return this; }
        public Builder SetHideCallback(ViewController.HideCompleteDelegate? callback) { _hideCallback = callback; return this; }
        public FlowNavigationConfiguration Build() => new(this);
    }
}
