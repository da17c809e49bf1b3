# Sourced by the scripts beside it: system packages on Debian and Ubuntu.

# Installs what is missing of the named packages where we may, else names it.
need() {
    command -v dpkg-query >/dev/null || return 0
    local missing=()
    for package in "$@"; do
        dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || missing+=("$package")
    done
    [ ${#missing[@]} -eq 0 ] && return 0

    local sudo=()
    [ "$(id -u)" -ne 0 ] && sudo=(sudo -n)
    if ! { "${sudo[@]}" apt-get install -y --no-install-recommends "${missing[@]}" \
        || { "${sudo[@]}" apt-get update && "${sudo[@]}" apt-get install -y --no-install-recommends "${missing[@]}"; }
    } >/dev/null 2>&1; then
        echo "Please install these system packages: ${missing[*]}" >&2
    fi
}

# The build fetches the fonts with it. It needn't be a system package.
command -v npm >/dev/null || need npm
